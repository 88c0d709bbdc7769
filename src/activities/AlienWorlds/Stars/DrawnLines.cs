namespace Mobbi.SpaceShuttle;

/// <summary>Lines drawn by the player between the stars of a constellation, including the loose line from a star to the pointer.</summary>
sealed class DrawnLines(StarGazingInput sky)
{
    /// <summary>Fade-out time of a wrong line, in seconds.</summary>
    const float FadeTime = 2;

    /// <summary>Objects of all lines, including <see cref="looseLine"/>.</summary>
    readonly List<SceneObject> oldLineRenderers = [];

    /// <summary>Loose line from a star to the pointer, or null if the player is not drawing.</summary>
    LineRenderer? looseLine;

    /// <summary>Colour of new lines.</summary>
    public RgbaColour Colour { get; set; }

    /// <summary>Adds a line between two points.</summary>
    public LineRenderer Add(Vector3 start, Vector3 end)
    {
        var lineObject = sky.lineRendererPrefab.Copy(sky.Transform, isActive: true);
        oldLineRenderers.Add(lineObject);
        var line = lineObject.Require<LineRenderer>();
        line.Colour = Colour;
        line.SetPoints([start, end]);
        return line;
    }

    /// <summary>Sets the end points of the loose line that the player is drawing. Adds the line if there is none.</summary>
    public void AimLoose(Vector3 start, Vector3 end)
    {
        if (looseLine is null) looseLine = Add(start, end);
        else looseLine.SetPoints([start, end]);
    }

    /// <summary>Removes the loose line that the player is drawing, if there is one.</summary>
    public void RemoveLoose()
    {
        if (looseLine is null) return;
        Remove(looseLine);
        looseLine = null;
    }

    void Remove(LineRenderer line)
    {
        oldLineRenderers.Remove(line.Object);
        line.Object.Destroy();
    }

    /// <summary>Fades out and removes all lines that the player has drawn.</summary>
    public void Clear()
    {
        foreach (var line in oldLineRenderers) line.Require<LineRenderer>().FadeOut(line.Destroy);
        oldLineRenderers.Clear();
        looseLine = null;
    }

    /// <summary>Coroutine that fades out and removes a wrong line, which does not belong to the constellation.</summary>
    public IEnumerator<Wait> FadeOut(LineRenderer line)
    {
        var colour = sky.disableColor;
        var transparent = colour.WithAlpha(0);
        yield return sky.Over(FadeTime, progress =>
            line.Colour = RgbaColour.Lerp(colour, transparent, Ease.InExpo.Evaluate(progress)));
        Remove(line);
    }
}
