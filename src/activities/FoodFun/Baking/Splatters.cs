namespace Mobbi.FoodFun;

/// <summary>Batter splatters that fly from the mixer onto the screen and fade out. Each splatter has its own position.</summary>
public sealed class Splatters : BakingComponent
{
    public ModelRenderer[] splatterSpots = [];
    public Model[] splatterSprites = [];

    /// <summary>Splatters batter onto free areas of the screen, in random shapes and colours.</summary>
    /// <param name="count">Maximum number of splatters.</param>
    public void ShowSplatters(int count, Colour[] colours)
    {
        var free = Array.FindAll(splatterSpots, static spot => !spot.Object.IsActive);
        GameRandom.Shuffle(free);
        GameRandom.Shuffle(splatterSprites);
        foreach (var (spot, shape) in free.Take(count).Zip(splatterSprites))
            RunCoroutine(SpawnSplatter(spot, shape, GameRandom.Pick(colours)));
    }

    IEnumerator<Wait> SpawnSplatter(ModelRenderer splatter, Model shape, Colour colour)
    {
        var mixer = Game.mixerController;
        yield return Wait.Seconds(GameRandom.Range(0, 1.75f));
        if (mixer.IsMixingComplete) yield break;
        splatter.Model = shape;
        splatter.Colour = colour;
        splatter.Opacity = 1;
        splatter.Object.IsActive = true;
        Game.PlayAudio(TimeToBakeController.AudioId.Food_Splash);
        mixer.ShinkMixerHitEffect();
        float size = GameRandom.Range(1, 1.8f);
        yield return Over(.15f, progress => splatter.Transform.LocalScale = new(size * progress));
        mixer.ShakeCamera();
        yield return Wait.Seconds(GameRandom.Range(.5f, 1));
        yield return Over(1, progress => splatter.Opacity = 1 - progress);
        splatter.Object.IsActive = false;
    }

    public void Clear()
    {
        StopCoroutines();
        foreach (var spot in splatterSpots) spot.Object.IsActive = false;
    }
}
