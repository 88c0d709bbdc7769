namespace Toybox.Game;

/// <summary>Extension methods that add words spelt in letter bricks to the UI.</summary>
static class BrickWord
{
    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Ocean, Palette.Carrot, Palette.Plum];

    // Distance between the centres of two bricks, relative to their width.
    const float BrickSpacing = 1.025f;

    /// <summary>Adds a word spelt in bricks, one brick per letter.</summary>
    /// <param name="size">Width of a brick, in canvas units.</param>
    public static UiRect AddBrickWord(this UiRect parent, string word, float size, Vector2 position = default, Vector2? anchor = null)
    {
        var row = parent.AddChild(word, size: new(word.Length * BrickSpacing * size, 1.2f * size), position, anchor);
        for (int i = 0; i < word.Length; i++)
        {
            // Every second brick of the word is a little higher.
            var brickPosition = new Vector2((i - (word.Length - 1) / 2f) * BrickSpacing * size, i % 2 * .09f * size);
            var brick = row.AddChild($"{word[i]}", size: new(size, 1.19f * size), position: brickPosition);
            AddLetter(brick, word[i], colours[i % colours.Length], size);
        }
        return row;
    }

    static void AddLetter(UiRect brick, char letter, Colour colour, float size)
    {
        Vector2 pegSize = new(.35f * size, .375f * size);
        foreach (float side in stackalloc[] { -1f, 1f })
            StylePlate(brick.AddPanel("Peg", colour.Mix(Palette.Night, .12f), pegSize,
                position: new(side * .225f * size, .05f * size), anchor: new(.5f, 1)));
        StylePlate(brick.AddPanel("Face", colour, size: new(size, 1.1f * size), anchor: new(.5f, 0)));
        var label = brick.AddLabel("Letter", $"{letter}", fontSize: .8f * size, room: new(.95f * size, size),
            position: new(0, .04f * size), anchor: new(.5f, 0));
        label.IsBold = true;
        label.Colour = Palette.Milk;

        void StylePlate(UiImage image)
        {
            image.SliceScale = .5f * size / 160;
            image.ReceivesTouches = false;
        }
    }
}
