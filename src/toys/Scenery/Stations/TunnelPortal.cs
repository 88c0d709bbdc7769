namespace Toybox.Toys.Scenery;

/// <summary>3D model of a railway tunnel portal: a stone arch with darkness behind it. It is high enough for all trains.</summary>
sealed record TunnelPortal(Colour StoneColour)
{
    const float HalfWidth = 2.1f;
    const float SpringHeight = 3.1f;
    const float Thickness = .75f;

    public void Draw(MeshBuilder mesh)
    {
        DrawArch(mesh);
        foreach (float side in Drawing.BothSides) DrawPillar(mesh, side);
        DrawDarkness(mesh);
    }

    void DrawArch(MeshBuilder mesh)
    {
        int stoneCount = mesh.Level == DetailLevel.Far ? 5 : 9;
        var arch = mesh.CreateArchStones(HalfWidth, HalfWidth + Thickness, stoneCount, cornerRadius: .07f);
        foreach (var (i, stone) in arch.Index())
        {
            mesh.Paint = GetStonePaint(isLight: i % 2 == 0);
            mesh.AddExtruded(new(0, SpringHeight, 0), stone, thickness: 1, edgeRadius: .09f);
        }
    }

    void DrawPillar(MeshBuilder mesh, float side)
    {
        const int StoneCount = 3;
        for (int i = 0; i < StoneCount; i++)
        {
            mesh.Paint = GetStonePaint(isLight: i % 2 == 1);
            mesh.AddStandingBox(side * (HalfWidth + Thickness / 2), i * SpringHeight / StoneCount, 0,
                size: new(Thickness, SpringHeight / StoneCount - .02f, 1), edgeRadius: .09f);
        }
    }

    static void DrawDarkness(MeshBuilder mesh)
    {
        const float HalfOpeningWidth = HalfWidth + .2f;
        var arch = Angle.DirectionsBetween(0, 180, steps: 10)
            .Select(direction => direction * HalfOpeningWidth + new Vector2(0, SpringHeight));
        var opening = mesh.RoundedOutline(radius: .02f, [new(HalfOpeningWidth, 0), .. arch, new(-HalfOpeningWidth, 0)]);
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .3f).WithGloss(0);
        mesh.AddExtruded(new(0, 0, .3f), opening, thickness: .1f, edgeRadius: .02f);
    }

    Paint GetStonePaint(bool isLight) => StoneColour.Mix(isLight ? Palette.Milk : Palette.Night, .1f).WithGloss(.3f);
}
