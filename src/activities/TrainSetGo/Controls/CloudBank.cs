namespace Mobbi.TrainSetGo;

/// <summary>The clouds behind which the train gets from one place to another.</summary>
static class CloudBank
{
    const int Width = 4096, Rows = 5, Columns = 8;

    const float Fringe = 420;

    static readonly Vector2 size = new(680, 425);

    static readonly Picture cloud = Picture.Svg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 320">
        <linearGradient id="light" gradientUnits="userSpaceOnUse" x2="0" y2="310">
        <stop offset=".22" stop-color="#fff"/><stop offset="1" stop-color="#c7e6ef"/></linearGradient><g fill="url(#light)">
        <circle cx="215" cy="112" r="104"/><circle cx="345" cy="140" r="76"/><circle cx="105" cy="170" r="62"/>
        <circle cx="425" cy="195" r="52"/>
        <rect x="6" y="180" width="500" height="134" rx="67"/></g></svg>
        """, 512, 320);

    public static TransitionWipe AddCloudBank(this Scene scene)
    {
        var root = scene.Add("Clouds").With<UiRoot>();
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = 10;
        var strip = root.Rect.Add("Cloud strip", new(Width, 0), anchor: new(1, .5f));
        strip.AnchorLow = new(1, 0);
        strip.AnchorHigh = new(1, 1);
        strip.Pivot = new(0, .5f);
        strip.AnchoredPosition = default;
        strip.Add("Haze").Fill(new(Fringe, 0, Fringe, 0)).With<UiImage>().Colour = new Colour(0xC7E6EF);
        for (int row = Rows - 1; row >= 0; row--)
            for (int column = 0; column < Columns; column++)
            {
                // Laid like bricks, and each a little off its place.
                float along = (column + row % 2 * .4f) / (Columns - .6f), wobble = MathF.Sin(row * 2.4f + column * 4.1f);
                var puff = strip.Add("Cloud", size * (.92f + .08f * wobble), anchor: new(0, row / (Rows - 1f)));
                puff.Pivot = new(.5f);
                puff.AnchoredPosition = new(size.X / 2 + along * (Width - size.X), 40 * wobble);
                var image = puff.With<UiImage>();
                image.Picture = cloud;
                image.ReceivesTouches = false;
            }
        return root.With<TransitionWipe>(wipe =>
        {
            wipe.canvas = root;
            wipe.clouds = strip;
            wipe.cloudsWidth = Width;
            wipe.fringe = Fringe;
        });
    }
}
