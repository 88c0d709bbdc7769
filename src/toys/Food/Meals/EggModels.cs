namespace Toybox.Toys.Food;

/// <summary>3D models of eggs.</summary>
static class EggModels
{
    /// <summary>Adds an upright egg in its shell to the mesh.</summary>
    public static void DrawRawEgg(MeshBuilder mesh, Colour shell)
    {
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(GetProfilePoint);
        mesh.SetPaint(shell.WithGloss(.5f)).AddRevolved(segments: 30, Outline.SmoothOpen([.. profile]));

        static Vector2 GetProfilePoint(Vector2 direction)
        {
            float narrowing = 1 - .13f * direction.Y;
            return new(MathF.Max(direction.X, 0) * .8f * narrowing, 1 + direction.Y);
        }
    }

    /// <summary>Adds a boiled egg in an egg cup to the mesh, with the top cut off.</summary>
    public static void DrawBoiledEgg(MeshBuilder mesh, Colour cup)
    {
        DrawEggCup(mesh, cup);
        DrawOpenShell(mesh);
        DrawEggWhiteAndYolk(mesh);
    }

    static void DrawEggCup(MeshBuilder mesh, Colour colour)
    {
        Vector2[] foot = [new(0, 0), new(.55f, 0), new(.5f, .12f), new(.2f, .24f), new(.2f, .45f)];
        Vector2[] bowl = [new(.72f, .85f), new(.78f, 1.15f), new(.68f, 1.15f), new(0, .8f)];
        mesh.SetPaint(colour).AddRevolved(segments: 26, edgeRadius: .06f, [.. foot, .. bowl]);
    }

    static void DrawOpenShell(MeshBuilder mesh)
    {
        var shell = mesh.GetArc(centre: new(0, .75f), radii: new(.68f, .85f), from: -70, to: 22, steps: 10, min: 5);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.5f))
            .AddRevolved(new(0, .75f, 0), segments: 28, Outline.SmoothOpen([.. shell]));
    }

    static void DrawEggWhiteAndYolk(MeshBuilder mesh)
    {
        var eggWhite = Outline.SmoothOpen(new(.63f, 0), new(.55f, .08f), new(0, .1f));
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, 1.78f, 0), segments: 26, eggWhite);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.84f, 0), radii: new(.34f, .13f, .34f), detail: 5);
    }

    /// <summary>Adds a fried egg to the mesh.</summary>
    public static void DrawFriedEgg(MeshBuilder mesh)
    {
        var edge = WavyCircle.Create(mesh.GetStepCount(40, min: 18), radius: 1,
            new(Count: 4, Height: .1f), new(Count: 3, Height: .07f, Phase: 1));
        mesh.SetPaint(Palette.Milk.WithGloss(.7f)).AddFlatPlate(new(0, .12f, 0), edge, thickness: .24f, edgeRadius: .11f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .2f)).AddSphere(new(.05f, .22f, .03f), radii: new(.42f, .3f, .42f), detail: 7);
    }
}
