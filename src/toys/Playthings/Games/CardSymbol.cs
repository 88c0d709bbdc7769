namespace Toybox.Toys.Playthings;

/// <summary>Flat 3D models of simple symbols, such as a heart, for cards, stickers and boxes.</summary>
static class CardSymbol
{
    /// <summary>Draws a simple flat symbol, such as a heart, for cards, stickers and boxes.</summary>
    /// <param name="motif">Symbol to draw.</param>
    public static void Draw(MeshBuilder mesh, CardMotif motif, float size)
    {
        switch (motif)
        {
            case CardMotif.Heart:
                DrawPlate(mesh.SetPaint(Palette.Poppy), Symbols.CreateHeart(mesh, size));
                break;
            case CardMotif.Star:
                DrawPlate(mesh.SetPaint(Palette.Honey), Symbols.CreateStar(mesh, size));
                break;
            case CardMotif.Flower:
                DrawFlower(mesh, size);
                break;
            case CardMotif.Moon:
                DrawMoon(mesh, size);
                break;
            case CardMotif.Drop:
                using (mesh.PushTransform(0, -size * .25f, 0))
                    DrawPlate(mesh.SetPaint(Palette.Sky), Symbols.CreateDrop(mesh, size * .7f));
                break;
            default:
                DrawSun(mesh, size);
                break;
        }
    }

    static void DrawPlate(MeshBuilder mesh, Outline outline) => mesh.AddExtruded(outline, thickness: .06f, edgeRadius: .02f);

    static void DrawFlower(MeshBuilder mesh, float size)
    {
        DrawPlate(mesh.SetPaint(Palette.Blossom), Garden.CreatePetals(mesh, count: 5, inner: size * .45f, outer: size));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), radii: new(size * .3f, size * .3f, .04f), detail: 4);
    }

    static void DrawMoon(MeshBuilder mesh, float size)
    {
        var outerEdge = Angle.DirectionsBetween(70, 290, mesh.GetStepCount(14, min: 7)).Select(direction => direction * size);
        var innerEdge = Angle.DirectionsBetween(265, 95, mesh.GetStepCount(12, min: 6))
            .Select(direction => direction * size * .78f + new Vector2(size * .4f, 0));
        DrawPlate(mesh.SetPaint(Palette.Ocean), mesh.RoundedOutline(radius: .03f, [.. outerEdge, .. innerEdge]));
    }

    static void DrawSun(MeshBuilder mesh, float size)
    {
        var rays = Angle.Directions(20).Select((direction, i) => direction * size * (i % 2 == 0 ? 1 : .72f));
        mesh.SetPaint(Palette.Carrot).AddExtruded(mesh.RoundedOutline(radius: .02f, [.. rays]), thickness: .05f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), radii: new(size * .55f, size * .55f, .05f), detail: 5);
    }
}
