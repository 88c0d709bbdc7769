using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a skateboard with four small wheels.</summary>
sealed class Skateboard(Colour deck, Colour wheels)
{
    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = deck;
            mesh.AddSideProfile(width: 1.1f, cornerRadius: .05f, edgeRadius: .08f, new(-1.6f, .62f), new(-1.05f, .42f), new(1.05f, .42f),
                new(1.6f, .62f), new(1.55f, .78f), new(1, .58f), new(-1, .58f), new(-1.55f, .78f));
            mesh.Paint = MetalColour;
            mesh.ForBothSides(.85f, x => mesh.AddBox(x, .32f, 0, size: new(.2f, .24f, .7f), edgeRadius: .06f, steps: 1));
        });
        model.AddAxles(sideOffset: .42f, radius: .23f, thickness: .22f, wheels, .85f, -.85f);
        return new()
        {
            Name = "Skateboard",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Stand, new(0, .58f, 0), ParentJoint: Joint.Body)],
        };
    }
}
