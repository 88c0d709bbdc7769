namespace Toybox.Toys.Playthings;

/// <summary>Flat models of simple symbols, such as a heart, for cards, stickers and boxes.</summary>
static class CardSymbol
{
    /// <summary>Draws a flat picture of a simple shape, such as a heart, for cards and stickers.</summary>
    /// <param name="motif">Symbol to draw.</param>
    public static void Draw(MeshBuilder mesh, CardMotif motif, float size)
    {
        switch (motif)
        {
            case CardMotif.Heart:
                mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, size), thickness: .06f, edgeRadius: .02f);
                break;
            case CardMotif.Star:
                mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, size), thickness: .06f, edgeRadius: .02f);
                break;
            case CardMotif.Flower:
                DrawFlower(mesh, size);
                break;
            case CardMotif.Moon:
                DrawMoon(mesh, size);
                break;
            case CardMotif.Drop:
                mesh.SetPaint(Palette.Sky)
                    .AddExtruded(new(0, -size * .25f, 0), Symbols.CreateDrop(mesh, size * .7f), thickness: .06f, edgeRadius: .02f);
                break;
            default:
                DrawSun(mesh, size);
                break;
        }
    }

    static void DrawFlower(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Blossom).AddExtruded(Garden.CreatePetals(mesh, 5, size * .45f, size), thickness: .06f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), new Vector3(size * .3f, size * .3f, .04f), detail: 4);
    }

    static void DrawMoon(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Ocean).AddExtruded(
            mesh.RoundedOutline(.03f, [
                .. Angle.DirectionsBetween(70, 290, mesh.GetStepCount(14, min: 7)).Select(direction => direction * size),
                .. Angle.DirectionsBetween(265, 95, mesh.GetStepCount(12, min: 6))
                    .Select(direction => direction * size * .78f + new Vector2(size * .4f, 0))]),
            thickness: .06f, edgeRadius: .02f);
    }

    static void DrawSun(MeshBuilder mesh, float size)
    {
        mesh.SetPaint(Palette.Carrot).AddExtruded(
            mesh.RoundedOutline(.02f,
                [.. Angle.Directions(20).Select((direction, i) => direction * size * (i % 2 == 0 ? 1 : .72f))]),
            thickness: .05f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.03f), new Vector3(size * .55f, size * .55f, .05f), detail: 5);
    }
}
