namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toilet.</summary>
static class ToiletModel
{
    /// <summary>Creates a toilet with a lid that opens.</summary>
    public static Toy Create(Colour colour, Colour seat)
    {
        var model = ToyRig.Create(mesh =>
        {
            using (mesh.PushScale(z: 1.18f)) mesh.DrawAt(new(0, 0, -.1f), mesh => DrawBowl(mesh, colour, seat));
            DrawCistern(mesh, colour);
        });
        model.AddMovingPart(Joint.Lid, new(0, 1.02f, .56f), mesh => DrawLid(mesh.SetPaint(seat.Mix(Palette.Milk, .12f))));
        return new()
        {
            Name = "Toilet",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 98 * open)),
            Sockets = [new(SocketKind.Seat, new(0, .98f, -.1f), new(0, 180, 0), Joint.Body)],
        };
    }

    static void DrawBowl(MeshBuilder mesh, Colour colour, Colour seat)
    {
        Vector2[] outside = [new(0, 0), new(.52f, 0), new(.48f, .15f), new(.42f, .4f), new(.72f, .74f), new(.76f, .86f)];
        Vector2[] inside = [new(.55f, .88f), new(.4f, .62f), new(0, .5f)];
        mesh.SetPaint(colour).AddRevolved(segments: 32, edgeRadius: .07f, [.. outside, .. inside]);
        mesh.SetPaint(Materials.Water).AddLiquidSurface(y: .56f, radius: .42f, segments: 20);
        mesh.SetPaint(seat);
        using (mesh.PushTransform(0, .93f, 0))
        using (mesh.PushScale(y: .45f)) mesh.AddFlatRing(radius: .63f, thickness: .16f, segments: 30);
    }

    static void DrawCistern(MeshBuilder mesh, Colour colour)
    {
        const float CisternZ = .95f, CisternLidY = 2;
        mesh.SetPaint(colour).AddStandingBox(0, 0, .72f, size: new(.8f, .9f, .6f), edgeRadius: .14f, steps: 3);
        mesh.AddStandingBox(0, .85f, CisternZ, size: new(1.5f, 1.2f, .6f), edgeRadius: .15f, steps: 3);
        mesh.AddStandingBox(0, CisternLidY, CisternZ, size: new(1.62f, .18f, .72f), edgeRadius: .08f);
        Vector2[] flushButton = [new(0, 0), new(.16f, 0), new(.15f, .09f), new(0, .1f)];
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, CisternLidY + .16f, CisternZ), segments: 16, edgeRadius: .04f, flushButton);
    }

    static void DrawLid(MeshBuilder mesh)
    {
        const float HalfLength = .92f, ShorterHalf = .84f;
        var outline = Angle.Directions(mesh.GetStepCount(32, min: 14))
            .Select(direction => direction * new Vector2(.78f, direction.Y > 0 ? ShorterHalf : HalfLength));
        mesh.AddFlatPlate(new(0, .05f, -.7f), Outline.SmoothClosed([.. outline]), thickness: .12f, edgeRadius: .055f);
    }
}
