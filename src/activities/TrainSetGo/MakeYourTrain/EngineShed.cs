namespace Mobbi.TrainSetGo;

/// <summary>
/// 3D model of an engine shed with two gables side by side, each with a gate. Its pale colours let the player's train stand out.
/// </summary>
static class EngineShed
{
    static readonly Colour wall = Palette.Plum.Mix(Palette.Sky, .3f).Mix(Palette.Milk, .6f);
    static readonly Colour slate = Palette.Plum.Mix(Palette.Milk, .2f);

    public static readonly Toy Toy = new() { Name = "Engine shed", Model = Model.Create(DrawShed) };

    static void DrawShed(MeshBuilder mesh) => mesh.ForBothSides(3.5f * Grid.PegSpacing, x => mesh.DrawAt(new(x, 0, 0), DrawGable));

    static void DrawGable(MeshBuilder mesh)
    {
        const float HalfWidth = 3.5f * Grid.PegSpacing;
        const float EavesHeight = 5 * Grid.BrickHeight;
        const float RidgeHeight = EavesHeight + 1.7f;
        const float EavesX = HalfWidth + .25f;
        const float Depth = 3.4f;
        var house = mesh.RoundedOutline(.1f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, RidgeHeight), new(-HalfWidth, EavesHeight));
        var roof = mesh.RoundedOutline(.14f,
            new(-EavesX, EavesHeight - .2f), new(0, RidgeHeight - .05f), new(EavesX, EavesHeight - .2f),
            new(EavesX, EavesHeight + .25f), new(0, RidgeHeight + .45f), new(-EavesX, EavesHeight + .25f));
        mesh.AddWall(width: 7, height: 5, wall, interlock: false);
        mesh.SetPaint(wall).AddExtruded(new(0, 0, Depth / 2), house, Depth + .6f, edgeRadius: .08f);
        mesh.SetPaint(slate.WithGloss(.6f)).AddExtruded(new(0, 0, Depth / 2 - .2f), roof, Depth + 1.2f, edgeRadius: .14f);
        DrawGate(mesh);
        mesh.DrawAt(new(0, EavesHeight + .5f, -.32f), DrawRoundWindow);
    }

    static void DrawRoundWindow(MeshBuilder mesh)
    {
        const float Radius = .48f;
        mesh.SetPaint(Palette.Milk).AddUprightRing(Radius, thickness: .1f, segments: 18);
        mesh.SetPaint(WindowsAndDoors.PanePaint).AddUprightDisc(Radius, thickness: .05f, edgeRadius: .02f, segments: 18);
    }

    // Adds an arched gate to the mesh, with planks and two door knobs.
    static void DrawGate(MeshBuilder mesh)
    {
        const float Radius = 1.75f;
        const float SpringHeight = 2.4f;
        var doorColour = Palette.Plum.Mix(Palette.Milk, .28f);
        mesh.SetPaint(Palette.Milk).AddExtruded(new(0, 0, -.4f), CreateArch(Radius + .28f), thickness: .3f, edgeRadius: .08f);
        mesh.SetPaint(doorColour.WithGloss(.4f)).AddExtruded(new(0, 0, -.5f), CreateArch(Radius), thickness: .2f, edgeRadius: .05f);
        mesh.SetPaint(slate);
        for (int joint = -2; joint <= 2; joint++)
        {
            float x = joint * Radius / 3;
            float height = SpringHeight + MathF.Sqrt(Radius * Radius - x * x) - .04f;
            float width = joint == 0 ? .1f : .04f;
            mesh.AddStandingBox(x, 0, -.6f, new(width, height, .04f), edgeRadius: .01f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey).ForBothSides(.24f, x => mesh.AddSphere(new(x, 1.9f, -.66f), radius: .11f, detail: 3));

        Outline CreateArch(float radius)
        {
            var curve = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => new Vector2(0, SpringHeight) + direction * radius);
            return mesh.RoundedOutline(.05f, [new(-radius, 0), new(radius, 0), .. curve]);
        }
    }
}
