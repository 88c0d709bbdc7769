namespace Toybox.Game;

/// <summary>Title screen decoration: brick images scattered around the app's name and the buttons.</summary>
static class ScatteredBricks
{
    const int BrickCount = 34;
    const int PictureCount = 18;
    const float MinDistance = 118;

    /// <summary>Scatters brick images across the page. A fixed random seed keeps the layout the same every time.</summary>
    /// <param name="parent">UI element at the centre of the page.</param>
    public static void AddTo(UiRect parent, Vector2 pageSize)
    {
        const int MaxAttempts = 2000;
        const float MinSize = 90, SizeRange = 110;
        // Maximum distance between the edge of the page and the centre of a brick outside the page, in canvas units.
        const float Overhang = 20;

        var random = new Random(8);
        var positions = new List<Vector2>();
        for (int attempt = 0; positions.Count < BrickCount && attempt < MaxAttempts; attempt++)
        {
            var direction = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
            var position = direction * (pageSize / 2 + new Vector2(Overhang));
            float size = MinSize + random.NextSingle() * SizeRange;
            if (IsReserved(position, size, pageSize)) continue;
            if (positions.Exists(other => Vector2.Distance(other, position) <= MinDistance)) continue;
            var texture = Assets.Get<Texture>($"Pictures/Bricks/{positions.Count % PictureCount:00}");
            positions.Add(position);
            parent.AddChild($"Brick {positions.Count}", size: new(size), position).Add<UiImage>().SetIcon(texture);
        }
    }

    // Whether a brick would be hidden behind the name of the app, the start button or the buttons for parents.
    static bool IsReserved(Vector2 position, float size, Vector2 pageSize)
    {
        Vector2 nameSize = new(880, 250);
        Vector2 buttonsSize = new(300, 170);
        const float StartRadius = 190;
        float left = position.X + pageSize.X / 2;
        float top = pageSize.Y / 2 - position.Y;
        bool isBehindName = MathF.Abs(position.X) < nameSize.X / 2 && top < nameSize.Y;
        bool isBehindStart = position.Length() <= StartRadius + size * .3f;
        bool isBehindButtons = left < buttonsSize.X && top < buttonsSize.Y;
        return isBehindName || isBehindStart || isBehindButtons;
    }
}
