namespace Mobbi.FamilyCamping;

/// <summary>Controller of the pool sub-scene, where the family waves from time to time.</summary>
public sealed class SwinController : CampingController<SwinController>
{
    public SwimCharacter[] swimmingCharacters = [];
    public float riverHeight;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        HandleTimeOut();
    }

    public override void HandleTimeOut()
    {
        const float WaveProbability = .8f;
        const float MaxDelay = 1.25f;
        foreach (var figure in swimmingCharacters)
            if (GameRandom.Happens(WaveProbability)) After(GameRandom.Range(0, MaxDelay), () => Greet(figure));
    }

    void Greet(SwimCharacter figure)
    {
        if (!figure.IsIdle()) return;
        figure.WaveAt(MainCamera.Transform);
        // The figures are so far from the camera that the player might miss the wave.
        figure.Transform.Wobble();
    }
}
