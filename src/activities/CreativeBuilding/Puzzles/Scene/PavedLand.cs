namespace Mobbi.CreativeBuilding;

/// <summary>Tiles whose colours change from page to page, before one range of hills.</summary>
/// <param name="Grounds">For each page the colours of its tiles, by chance from 0 to 1.</param>
sealed record PavedLand(params Func<float, Colour>[] Grounds) : IDesign
{
    const int PageWidth = FreeBuildLevelTransition.transitionDistance;

    public string Name => "Land";

    public void Furnish(SceneObject thing)
    {
        float middle = PageWidth * (Grounds.Length - 1) / 2f, reach = middle + 60;
        thing.Scene.Pave((int)(reach / Grid.Tile), -2, 3, (x, _, share) => GroundAt(middle + x * Grid.Tile)(share),
            parent: thing.Transform);
        thing.Child("Ground", new(0, -1, 0)).With<BoxCollider>().Size = new(2 * reach, 2, 40);
        Hills(new(95, 4.2f, .8f, 6, .5f), 18, Palette.Leaf.Mix(Palette.Lime, .5f));
        Hills(new(95, 5.8f, 1.1f, 5, 3.1f), 25, Palette.Leaf);
        Hills(new(130, 8.2f, 1.6f, 5, 1.4f), 37, Palette.Lagoon);

        void Hills(Ridge ridge, float z, Colour colour) => thing.Scene.Paint("Hills",
            Model.Of(b => b.In(colour.Shine(.15f)).Hills(ridge, middle - reach - 20, middle + reach + 20)), new(-middle, 0, z),
                parent: thing.Transform);
    }

    Func<float, Colour> GroundAt(float x) => Grounds[Math.Clamp((x / PageWidth).Rounded(), 0, Grounds.Length - 1)];
}
