namespace Mobbi.AirplaneAdventures;

/// <summary>Idle prompt for luggage on the conveyor belt: it hops and swings, so that the player touches it.</summary>
public sealed class LuggageWobble : Component
{
    public LoadsOfLuggageController game = null!;

    Coroutine? wobble;

    /// <summary>Current height of the luggage above the conveyor belt, in units.</summary>
    public float Height { get; private set; }

    /// <summary>Makes the luggage wobble once. Has no effect while it is still wobbling.</summary>
    public void Play()
    {
        if (wobble is not { IsRunning: true }) wobble = RunCoroutine(HopAndSwing());
    }

    public void Stop() => wobble?.Stop();

    IEnumerator<Wait> HopAndSwing()
    {
        float maxHeight = GameRandom.Range(.15f, .35f);
        float swing = GameRandom.NextValue <= .5f ? 20 : -20;
        var start = Transform.Rotation;
        game.PlayAudio(LoadsOfLuggageController.AudioId.Item_Prompt);
        try
        {
            yield return Over(1, t =>
            {
                Height = maxHeight * TransformMath.GetHalfSine(t);
                Transform.Rotation = start * Angle.Euler(swing * Curves.SineWave(t, 2), 0, 0);
            });
        }
        finally
        {
            Height = 0;
            Transform.Rotation = start;
        }
    }
}
