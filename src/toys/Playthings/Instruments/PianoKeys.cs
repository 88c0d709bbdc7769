namespace Toybox.Toys.Playthings;

/// <summary>Row of piano keys along the x axis, for a piano or an electronic keyboard.</summary>
/// <param name="Count">Number of white keys.</param>
/// <param name="KeyWidth">Width of a white key, in units.</param>
/// <param name="Depth">Length of a white key, in units.</param>
readonly record struct PianoKeys(int Count, float KeyWidth, float Depth)
{
    const int WhiteKeysPerOctave = 7;

    /// <summary>Indices of the white keys in an octave that are followed by a black key.</summary>
    static readonly int[] keysBeforeBlackKey = [0, 1, 3, 4, 5];

    /// <summary>Adds a single white key to the mesh.</summary>
    public void DrawWhiteKey(MeshBuilder mesh, int index) => mesh.SetPaint(Palette.Milk)
        .AddStandingBox(GetX(index), 0, 0, size: new(KeyWidth - .02f, .12f, Depth), edgeRadius: .035f, steps: 1);

    /// <summary>Adds all black keys to the mesh. Each black key is above the gap between two white keys.</summary>
    public void DrawBlackKeys(MeshBuilder mesh)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night;
        Vector3 size = new(KeyWidth * .56f, .12f, Depth * .6f);
        for (int i = 0; i < Count - 1; i++)
            if (keysBeforeBlackKey.Contains(i % WhiteKeysPerOctave))
                mesh.AddStandingBox(GetX(i + .5f), .08f, Depth * .2f, size, edgeRadius: .03f, steps: 1);
    }

    float GetX(float index) => (index - (Count - 1) / 2f) * KeyWidth;
}
