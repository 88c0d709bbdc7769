using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of an airport control tower with a rotating antenna. A figure can stand behind its windows.</summary>
sealed record AirportTower(Colour TrimColour)
{
    /// <summary>Height of the control cabin's floor above the ground, in units.</summary>
    const float CabinY = 6;

    /// <summary>Height of the underside of the cabin's roof above the ground, in units.</summary>
    const float RoofY = CabinY + 3.05f;

    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    static readonly Clip scanning = Loop("Scanning", seconds: 6, Rotate(Joint.Rotor, y: Spin(turns: 1)));

    public Toy CreateToy()
    {
        var model = ToyRig.Create(Draw);
        model.AddMovingPart(Joint.Rotor, new(0, CabinY + 3.75f, 0), DrawAntenna);
        return new()
        {
            Name = "Airport tower",
            RiggedModel = model,
            IdleClip = scanning,
            Sockets = [new(SocketKind.Stand, new(0, CabinY + .1f, -.4f), new(0, 180, 0), CustomName: "Controller")],
            Lamps = [(new(0, CabinY + 2, -2.6f), 2)],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        DrawShaft(mesh);
        DrawCabin(mesh);
        using (mesh.PushTransform(0, 0, -1.62f)) mesh.AddFrontDoor(TrimColour);
    }

    void DrawShaft(MeshBuilder mesh)
    {
        mesh.Paint = white;
        mesh.AddRevolved(segments: 26, edgeRadius: .12f,
            new(1.75f, 0), new(1.6f, .5f), new(.95f, 2.2f), new(.95f, CabinY - 1), new(1.9f, CabinY), new(0, CabinY));
        mesh.Paint = TrimColour;
        float[] stripeHeights = [2.4f, 3.4f, 4.4f];
        foreach (float y in stripeHeights)
            mesh.AddBand(new(0, y, 0), innerRadius: .93f, outerRadius: 1.04f, height: .45f, edgeRadius: .05f, segments: 26);
    }

    /// <summary>Draws the control cabin of an airport tower, with a roof on posts and no glass between them.</summary>
    void DrawCabin(MeshBuilder mesh)
    {
        const float ParapetHeight = .85f;
        mesh.Paint = TrimColour;
        mesh.AddRevolved(new(0, CabinY - .05f, 0), segments: 30, edgeRadius: .1f,
            new(0, 0), new(2.35f, 0), new(2.45f, ParapetHeight), new(2.2f, ParapetHeight), new(2.1f, .15f), new(0, .15f));
        mesh.Paint = white;
        foreach (var direction in Angle.Directions(8, startAngle: 22.5f))
            mesh.AddTube(radius: .07f, segments: 7, direction.AtRadius(2.28f, CabinY + .7f),
                direction.AtRadius(2.42f, CabinY + 3.1f));
        mesh.Paint = TrimColour;
        mesh.AddRevolved(new(0, RoofY, 0), segments: 30, edgeRadius: .16f,
            new(0, 0), new(2.75f, 0), new(2.6f, .36f), new(.6f, .75f), new(0, .75f));
    }

    static void DrawAntenna(MeshBuilder mesh)
    {
        mesh.Paint = Bodywork.MetalColour;
        mesh.AddTube(radius: .1f, segments: 8, default, new(0, .7f, 0));
        mesh.Paint = Palette.Honey;
        var antenna = mesh.CreateRoundedRectangle(radius: .12f, left: -1.1f, bottom: -.35f, right: 1.1f, top: .35f);
        using (mesh.PushTransform(new Vector3(0, .95f, 0), pitch: -14)) mesh.AddExtruded(antenna, thickness: .2f, edgeRadius: .09f);
    }
}
