namespace Mobbi.RescueAdventure;

/// <summary>Random reactions of the crew when the player taps the fire engine.</summary>
sealed class CrewReactions(FireTruck truck, ScreenDash dash)
{
    /// <summary>Cooldown after a reaction, in seconds. The crew ignores further taps during this time.</summary>
    const float Cooldown = 2.5f;

    double nextReactionTime;

    enum Reaction { None, Cheering, Swaying }

    TruckFireman[] Firemen => truck.game.Firemen;

    public void ResetCooldown() => nextReactionTime = 0;

    /// <summary>
    /// Plays the crew's reaction to a tap on the fire engine. A cheer while driving also makes the fire engine dash ahead. Has no effect
    /// during the cooldown.
    /// </summary>
    /// <param name="isSettingOut">Whether the tap starts the fire engine. If so, the crew cheers instead of reacting randomly.</param>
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
