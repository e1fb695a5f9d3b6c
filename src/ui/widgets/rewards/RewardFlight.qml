import QtQuick
import Norvane

ParticlesWithMagnet {
    id: root

    Repeater {
        model: root.particles.length

        Picture {
            readonly property var particle: root.particles[index]

            x: particle.x - width / 2
            y: particle.y - height / 2
            width: 84
            height: 84
            name: root.picture
            scale: particle.size
            visible: particle.size > 0
            rotation: particle.angle
        }
    }
}
