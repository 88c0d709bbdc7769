namespace Mobbi;

/// <summary>A tile that scrolls by. Each time it comes round, it shows other things.</summary>
public class ParallaxingElement : Component
{
    const float ChanceToShow = .65f;

    /// <summary>Each is there or not; one with <see cref="SceneryVariants"/> also changes its looks.</summary>
    public Transform[] randomElements = [];

    public Transform[] RandomElements => randomElements;

    public static void Redraw(Transform[] randomElements)
    {
        foreach (var thing in randomElements)
        {
            bool isDrawn = Chance.Share <= ChanceToShow;
            var variants = thing.Get<SceneryVariants>();
            if (isDrawn) variants?.ShowAnother();
            thing.Object.IsActive = isDrawn || variants is { overrideEnabled: true };
        }
    }
}
