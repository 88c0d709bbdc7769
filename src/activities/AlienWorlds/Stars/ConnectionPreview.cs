namespace Mobbi.SpaceShuttle;

/// <summary>Brief preview of a constellation, in which the lines between its stars fade in and out.</summary>
sealed class ConnectionPreview(StarGazingConstellation constellation)
{
    const float FadeInTime = 1;

    /// <summary>Fade-out time of the preview lines, in seconds.</summary>
    const float previewDuration = 5;

    readonly List<SceneObject> previewLines = [];

    public void Show()
    {
        foreach (var (firstStar, secondStar) in constellation.previewConnections)
            constellation.RunCoroutine(ShowLine(firstStar, secondStar));
    }

    public void Hide()
    {
        foreach (var line in previewLines) line.Destroy();
        previewLines.Clear();
    }

    IEnumerator<Wait> ShowLine(StarGazingStar firstStar, StarGazingStar secondStar)
    {
        var lineObject = constellation.previewLineRenderer.Copy(constellation.Transform, isActive: true);
        previewLines.Add(lineObject);
        var line = lineObject.Require<LineRenderer>();
        line.SetPoints([firstStar.Transform.Position, secondStar.Transform.Position]);
        yield return Fade(FadeInTime, progress => Ease.OutExpo.Evaluate(progress));
        yield return Fade(previewDuration, progress => 1 - Ease.InExpo.Evaluate(progress));
        previewLines.Remove(lineObject);
        lineObject.Destroy();

        Wait Fade(float seconds, Func<float, float> getAlpha) =>
            constellation.Over(seconds, progress => line.Colour = RgbaColour.White.WithAlpha(getAlpha(progress)));
    }
}
