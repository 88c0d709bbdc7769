using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.LorryParts;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a dumper truck with a tipping bed.</summary>
sealed class Dumper(Colour colour, Colour bed)
{
    public Toy Create()
    {
        var model = CreateTruck(colour, colour, mesh => mesh.AddBeacon(1.8f, CabHeight + .24f, 0, Palette.Carrot), wheelRadius: .95f);
        model.AddSideViewPart(Joint.Lid, new(0, 1.45f, LoadBack + .7f), DrawDumperBed);
        return CreateToy("Dumper", model, [Socket.Hold("Load", new(0, .32f, 1.7f), Joint.Lid)],
            WorkControllers.CreateOpenable(seconds: 1.6f, (pose, open) => pose.Rotate(Joint.Lid, x: -44 * open), idle: RideClips.Chugging));
    }

    /// <summary>Draws the tipping bed of a dumper truck. The origin is at its hinge.</summary>
    void DrawDumperBed(MeshBuilder mesh)
    {
        const float Length = LoadLength - .7f;
        mesh.Paint = bed;
        mesh.AddSidePanels(Width + .5f, thickness: .26f, edgeRadius: .1f,
            mesh.RoundedOutline(.22f, new(-.4f, 0), new(Length - .1f, 0), new(Length + .05f, 1.9f), new(-1.1f, 1.5f)));
        mesh.AddStandingBox(Length / 2 - .3f, 0, 0, new(Length + .4f, .3f, Width + .1f), edgeRadius: .1f);
        // Add mudguards, because the wheels are higher than the floor of the bed.
        mesh.ForBothSides(1.14f, z => mesh.AddStandingBox(RearAxle - LoadBack - .7f, .27f, z, new(1.6f, .55f, .75f), edgeRadius: .1f));
        using (mesh.PushTransform(new Vector3(Length - .05f, .95f, 0), roll: -3))
            mesh.AddBox(new(.26f, 1.9f, Width + .1f), edgeRadius: .1f);
        mesh.AddSideProfile(Width + .5f, cornerRadius: .12f, edgeRadius: .1f,
            new(Length - .1f, 1.7f), new(Length + .1f, 1.7f), new(Length + .1f, 2.05f), new(Length - .1f, 2.05f));
        mesh.Paint = bed.Mix(Palette.Night, .14f);
        foreach (float x in stackalloc[] { .25f, 1.5f, 2.75f })
            mesh.AddSidePanels(Width + .66f, thickness: .14f, edgeRadius: .05f, CreatePanel(mesh, x, x + .25f, bottom: .12f, top: 1.5f));
    }
}
