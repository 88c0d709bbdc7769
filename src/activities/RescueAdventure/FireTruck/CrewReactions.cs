namespace Mobbi.RescueAdventure;

/// <summary>Random reactions of the firemen on the fire engine to the player's taps on it.</summary>
sealed class CrewReactions(FireTruck truck, ScreenDash dash)
{
    /// <summary>Cooldown after a reaction during which the firemen ignore further taps, in seconds.</summary>
    const float Cooldown = 2.5f;

    double nextReactionTime;

    enum Reaction { None, Cheering, Swaying }

    TruckFireman[] Firemen => truck.game.Firemen;

    public void ResetCooldown() => nextReactionTime = 0;

    /// <summary>
    /// Plays a reaction of the firemen to a tap. They always cheer when the fire engine sets out. If they cheer while it is already
    /// driving, it dashes ahead.
    /// </summary>
    public void ReactToTap(bool isSettingOut)
    {
        if (Time.Now < nextReactionTime) return;
        foreach (var fireman in Firemen) fireman.SetWaving(false);
        var reaction = PickReaction();
        if (isSettingOut) Cheer();
        else Play(reaction);
    }

    static Reaction PickReaction() => GameRandom.Range(0, 3f) switch
    {
        <= 1.3f => Reaction.None,
        <= 2 => Reaction.Cheering,
        _ => Reaction.Swaying,
    };

    void Play(Reaction reaction)
    {
        if (reaction == Reaction.None) return;
        nextReactionTime = Time.Now + Cooldown;
        if (reaction == Reaction.Swaying)
        {
            Sway();
            return;
        }
        Cheer();
        dash.DashAhead();
    }

    void Cheer()
    {
        foreach (var fireman in Firemen) fireman.ReactToStart();
    }

    void Sway()
    {
        foreach (var fireman in Firemen) fireman.SetSpeedUp(isFaster: true);
    }
}
