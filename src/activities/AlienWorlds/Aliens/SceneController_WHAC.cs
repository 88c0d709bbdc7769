using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Aliens pop out of craters. Its music is as fast as the child.</summary>
public sealed class SceneController_WHAC : AbstractSceneController<SceneController_WHAC>
{
    static readonly string[] tempi =
    [
        SFX.spsh_greetingsearthlings_slow_loop, SFX.spsh_greetingsearthlings_slow_medium_loop, SFX.spsh_greetingsearthlings_medium_loop,
        SFX.spsh_greetingsearthlings_fast_loop,
    ];

    public MoleManager moleManager = null!;

    /// <summary>The view has arrived, and has not left.</summary>
    public bool inScene { get; private set; }

    /// <summary>Of the music: 1 is as written.</summary>
    public float currentPitch
    {
        get;
        set => Sound.Bus(MoleManager.Music_Whack).Pitch = field = value;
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
        moleManager.Begin();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        inScene = false;
        moleManager.End();
        currentPitch = 1;
        PlayMusic(-1);
    }

    public override void HandleTimeOut()
    {
        foreach (var alien in moleManager.activeMoles) alien.Wobble();
        ResetTimeout();
    }

    /// <summary>0 is slow, 3 fast, and -1 nothing at all.</summary>
    public void PlayMusic(int tempo)
    {
        for (int i = 0; i < tempi.Length; i++)
            if (i != tempo) Sound.Stop(tempi[i]);
        if (tempo >= 0 && BackgroundMusic.IsAllowed) Sound.PlayIfIdle(tempi[tempo]);
    }
}
