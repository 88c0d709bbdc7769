using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.LorryParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a dump truck with a tipping bed.</summary>
sealed class Dumper(Colour colour, Colour bed)
{
    /// <summary>Distance from the rear end of the load area to the hinge of the tipping bed.</summary>
    const float HingeOffset = .7f;

    /// <summary>Length of the tipping bed in front of its hinge.</summary>
    const float Length = LoadLength - HingeOffset;

    public Toy Create()
    {
        var model = CreateTruck(colour, colour, mesh => mesh.AddBeacon(1.8f, CabHeight + .24f, 0, Palette.Carrot), wheelRadius: .95f);
        model.AddSideViewPart(Joint.Lid, new(0, 1.45f, LoadBack + HingeOffset), DrawDumperBed);
        return CreateToy("Dumper", model, [Socket.Hold("Load", new(0, .32f, 1.7f), Joint.Lid)],
            WorkControllers.CreateOpenable(seconds: 1.6f, (pose, open) => pose.Rotate(Joint.Lid, x: -44 * open), idle: RideClips.Chugging));
    }

    /// <summary>Draws the tipping bed of a dump truck. The origin is at its hinge.</summary>
    void DrawDumperBed(MeshBuilder mesh)
    {
        mesh.Paint = bed;
        DrawSidesAndFloor(mesh);
        DrawMudguards(mesh);
        DrawFrontWall(mesh);
        mesh.Paint = bed.Mix(Palette.Night, .14f);
        foreach (float x in stackalloc[] { .25f, 1.5f, 2.75f })
            mesh.AddSidePanels(Width + .66f, thickness: .14f, edgeRadius: .05f, CreatePanel(mesh, x, x + .25f, bottom: .12f, top: 1.5f));
    }

    static void DrawSidesAndFloor(MeshBuilder mesh)
    {
        mesh.AddSidePanels(Width + .5f, thickness: .26f, edgeRadius: .1f,
            mesh.RoundedOutline(radius: .22f, new(-.4f, 0), new(Length - .1f, 0), new(Length + .05f, 1.9f), new(-1.1f, 1.5f)));
        mesh.AddStandingBox(Length / 2 - .3f, 0, 0, size: new(Length + .4f, .3f, Width + .1f), edgeRadius: .1f);
    }

    // Draws mudguards over the wheels, which are higher than the floor of the bed.
    static void DrawMudguards(MeshBuilder mesh) => mesh.ForBothSides(1.14f, z =>
        mesh.AddStandingBox(RearAxle - LoadBack - HingeOffset, .27f, z, size: new(1.6f, .55f, .75f), edgeRadius: .1f));

    static void DrawFrontWall(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(Length - .05f, .95f, 0), roll: -3))
            mesh.AddBox(new(.26f, 1.9f, Width + .1f), edgeRadius: .1f);
        mesh.AddSideProfile(Width + .5f, cornerRadius: .12f, edgeRadius: .1f,
            new(Length - .1f, 1.7f), new(Length + .1f, 1.7f), new(Length + .1f, 2.05f), new(Length - .1f, 2.05f));
    }
}
