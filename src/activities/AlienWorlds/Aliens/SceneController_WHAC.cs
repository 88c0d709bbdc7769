using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Controller of the whack-a-mole sub-scene, in which the player taps aliens in craters. The music gets faster as the player taps more
/// aliens.
/// </summary>
public sealed class SceneController_WHAC : AbstractSceneController<SceneController_WHAC>
{
    /// <summary>Names of the music tracks at different tempos, from slow to fast.</summary>
    static readonly string[] tracksByTempo =
    [
        SFX.spsh_greetingsearthlings_slow_loop, SFX.spsh_greetingsearthlings_slow_medium_loop, SFX.spsh_greetingsearthlings_medium_loop,
        SFX.spsh_greetingsearthlings_fast_loop,
    ];

    public MoleManager moleManager = null!;

    /// <summary>Whether the player is in the whack-a-mole sub-scene.</summary>
    public bool inScene { get; private set; }

    /// <summary>Playback pitch of the whack-a-mole sub-scene's music. 1 is the normal pitch.</summary>
    public float currentPitch
    {
        get;
        set
        {
            field = value;
            Sound.GetBus(MoleManager.Music_Whack).Pitch = value;
        }
    } = 1;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        moleManager.HideAll();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        inScene = true;
        currentPitch = 1;
        moleManager.StartGame();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        inScene = false;
        moleManager.StopGame();
        currentPitch = 1;
        StopMusic();
    }

    static void StopMusic()
    {
        foreach (string track in tracksByTempo) Sound.Stop(track);
    }

    public override void HandleTimeOut()
    {
        foreach (var mole in moleManager.activeMoles) mole.Wobble();
        ResetTimeout();
    }

    /// <summary>Plays the music track with the given tempo, and stops all others.</summary>
    /// <param name="tempoIndex">Index of the tempo from 0 (slow) to 3 (fast).</param>
    public void PlayMusic(int tempoIndex)
    {
        for (int i = 0; i < tracksByTempo.Length; i++)
        {
            if (i != tempoIndex) Sound.Stop(tracksByTempo[i]);
        }
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(tracksByTempo[tempoIndex]);
    }
}
