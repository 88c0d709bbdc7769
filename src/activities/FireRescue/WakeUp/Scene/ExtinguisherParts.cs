using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>Builds the fire extinguisher on the wall of the fire station's upper floor.</summary>
static class ExtinguisherParts
{
    public static void AddExtinguisher(this SubScene scene, WakeUpFlarroTottle flarro, List<WakeUpFig> brigade)
    {
        var holder = scene.AddMarker("Holder", new(-.25f, 5.3f, BackWallZ - .35f)).Add<AttachPoint>();
        var sceneObject = scene.Add(Toy.FireExtinguisher(), holder.Transform.Position, scale: 1.25f);
        var nozzle = sceneObject.AddChild("Nozzle", new(0, .5f, .3f), new(80, 0, 0));
        FireStationEffects.Foam.Build(nozzle);
        var extinguisher = sceneObject.Add<WakeUpFireExtinguisher>(prop =>
        {
            prop.originAttachPoint = holder;
            prop.particles = nozzle.Require<ParticleSystem>();
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, WakeUpFig.ZPlane);
            prop.dragRotation = new(0, 180, 0);
        });
        flarro.fireExtinguisher = extinguisher;
        extinguisher.AddAttachPoint(holder);
        foreach (var figure in brigade)
            extinguisher.AddAttachPoint(figure.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>());
        flarro.rightArm = flarro.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>();
    }
}
