namespace Toybox.Toys.Playthings;

/// <summary>Black and white keys of a piano or keyboard.</summary>
static class PianoKeys
{
    /// <summary>Indices of the white keys within an octave that have a black key to their right.</summary>
    static readonly int[] keysBeforeBlackKey = [0, 1, 3, 4, 5];

    /// <summary>Draws a white key.</summary>
    public static void DrawWhiteKey(MeshBuilder mesh, int i, int count, float keyWidth, float depth) =>
        mesh.SetPaint(Palette.Milk)
            .AddStandingBox(GetKeyX(i, count, keyWidth), 0, 0, new(keyWidth - .02f, .12f, depth), edgeRadius: .035f, steps: 1);

    /// <summary>Draws the black keys of a piano.</summary>
    public static void DrawBlackKeys(MeshBuilder mesh, int count, float keyWidth, float depth)
    {
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < count - 1; i++)
            if (keysBeforeBlackKey.Contains(i % 7))
                mesh.SetPaint(Palette.Night).AddStandingBox(GetKeyX(i + .5f, count, keyWidth), .08f, depth * .2f,
                    new(keyWidth * .56f, .12f, depth * .6f), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Returns the x coordinate of a white piano key's centre.</summary>
    static float GetKeyX(float index, int count, float keyWidth) => (index - (count - 1) / 2f) * keyWidth;
}
