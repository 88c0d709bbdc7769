using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Spawns a red alien every few seconds, which disappears unless the player taps it quickly.</summary>
sealed class RedAlienSpawner(MoleManager game)
{
    /// <summary>Spawn interval of red aliens, in seconds.</summary>
    const float redAlienInterval = 5;

    /// <summary>Time that a red alien stays visible, in seconds.</summary>
    const float VisibleTime = 2;

    float redAlienTimer;

    /// <summary>Restarts the spawn timer.</summary>
    public void Reset() => redAlienTimer = 0;

    /// <summary>
    /// Advances the spawn timer, and spawns a red alien when it elapses, except in fast mode. Must be called once per frame.
    /// </summary>
    public void Update()
    {
        redAlienTimer += Time.Delta;
        if (redAlienTimer < redAlienInterval) return;
        Reset();
        if (game.isFastModeActive || !SceneController_WHAC.Instance.inScene) return;
        if (game.FindFreeMole() is { } mole) PopUp(mole);
    }

    void PopUp(Mole mole)
    {
        mole.ChangeToRedTemporarily();
        Sound.PlayIfIdle(SFX.spsh_alien_red, mole.Transform);
        game.PopUp(mole);
        mole.ScheduleLeaving(VisibleTime, () =>
        {
            game.Leave(mole);
            mole.ChangeColor();
        });
    }
}
