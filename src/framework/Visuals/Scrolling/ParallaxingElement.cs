namespace Mobbi;

/// <summary>A tile that scrolls by. Each time it comes round, it shows other things.</summary>
public class ParallaxingElement : Component
{
    /// <summary>Each is there or not; one with <see cref="SceneryVariants"/> also changes its looks.</summary>
    public Transform[] randomElements = [];

    /// <summary>The chance that each of them is there.</summary>
    public float chanceToShow = .65f;

    public void Redraw() => Redraw(randomElements, chanceToShow);

    public static void Redraw(Transform[] randomElements, float chanceToShow = .65f)
    {
        foreach (var target in randomElements)
        {
            bool isDrawn = Chance.Value <= chanceToShow;
            var variants = target.Get<SceneryVariants>();
            if (isDrawn) variants?.ShowAnother();
            target.Object.IsActive = isDrawn || variants is { overrideEnabled: true };
        }
    }
}
