namespace Mobbi;

/// <summary>Scenery tile of a parallax layer. Shows a new random selection of its objects each time it wraps around.</summary>
public class ParallaxingElement : Component
{
    const float DefaultChanceToShow = .65f;

    /// <summary>
    /// Objects on the tile that are shown or hidden at random. Those with <see cref="SceneryVariants"/> also change their appearance.
    /// </summary>
    public Transform[] randomElements = [];

    /// <summary>Probability for each of the random objects to be shown, from 0 to 1.</summary>
    public float chanceToShow = DefaultChanceToShow;

    /// <summary>Shows a new random selection of the objects on the tile, and hides the others.</summary>
    public void ShowRandomElements() => ShowRandomElements(randomElements, chanceToShow);

    /// <summary>Shows a random selection of the given objects, and hides the others.</summary>
    /// <param name="chanceToShow">Probability for each object to be shown, from 0 to 1.</param>
    public static void ShowRandomElements(Transform[] randomElements, float chanceToShow = DefaultChanceToShow)
    {
        foreach (var element in randomElements)
        {
            bool isChosen = GameRandom.NextValue <= chanceToShow;
            var variants = element.Get<SceneryVariants>();
            if (isChosen) variants?.ShowRandomVariant();
            element.Object.IsActive = isChosen || variants is { overrideEnabled: true };
        }
    }
}
