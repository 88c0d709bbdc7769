using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Spawns a red alien every few seconds. It disappears if the player does not tap it quickly.</summary>
sealed class RedAlienSpawner(MoleManager game)
{
    /// <summary>Interval at which red aliens appear, in seconds.</summary>
    const float redAlienInterval = 5;

    /// <summary>Time that the red alien stays visible, in seconds.</summary>
    const float VisibleTime = 2;

    float redAlienTimer;

    /// <summary>Restarts the spawn timer.</summary>
    public void Reset() => redAlienTimer = 0;

    /// <summary>Advances the spawn timer. When it elapses, a red alien appears, except in fast mode. Called once per frame.</summary>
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
