namespace Mobbi.CreativeBuilding;

/// <summary>Decorative wave along the lower edge of a base plate's front.</summary>
/// <param name="Height">Mean height of the wave, in units.</param>
/// <param name="Amplitude">Height of the crests above the mean height, in units.</param>
/// <param name="Thickness">Distance by which the wave protrudes from the front, in units.</param>
/// <param name="Phase">Phase offset of the wave, in radians.</param>
readonly record struct FrontWave(Colour Colour, float Height, float Amplitude, float Thickness, float Phase)
{
    /// <summary>Angular frequency of the wave, in radians per unit of width.</summary>
    const float Frequency = 3.2f;

    /// <summary>Adds the wave to a mesh, across the full width of the base plate.</summary>
    public void Draw(MeshBuilder mesh, float width)
    {
        int steps = mesh.GetStepCount(60, min: 20);
        using var _ = mesh.PushTransform(0, 0, -Thickness / 2);
        var outline = mesh.RoundedOutline(.03f, [new(-width / 2, .04f), new(width / 2, .04f), .. GetCrest(width, steps)]);
        mesh.SetPaint(Colour).AddExtruded(outline, Thickness, edgeRadius: .05f);
    }

    /// <summary>Returns the points of the wave's upper edge, from right to left.</summary>
    Vector2[] GetCrest(float width, int steps)
    {
        var crest = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float x = width * (.5f - i / (float)steps);
            crest[i] = new(x, Height + Amplitude * MathF.Sin(x * Frequency + Phase));
        }
        return crest;
    }
}
