namespace Mobbi.RescueAdventure;

/// <summary>Random reactions of the firemen on the fire engine to the player's taps on it.</summary>
sealed class CrewReactions
{
    /// <summary>Cooldown after a reaction during which the firemen ignore further taps, in seconds.</summary>
    const float Cooldown = 2.5f;

    double nextReactionTime;

    enum Reaction { None, Cheering, Swaying }

    public void EndCooldown() => nextReactionTime = 0;

    /// <summary>Plays a reaction of the firemen to a tap. They always cheer when the fire engine sets out.</summary>
    /// <returns>Whether the fire engine should dash ahead, because the firemen cheer while it is already driving.</returns>
    public bool ReactToTap(TruckFireman[] firemen, bool isSettingOut)
    {
        if (Time.Now < nextReactionTime) return false;
        foreach (var fireman in firemen) fireman.SetWaving(false);
        var reaction = PickReaction();
        if (isSettingOut)
        {
            Cheer(firemen);
            return false;
        }
        if (reaction == Reaction.None) return false;
        nextReactionTime = Time.Now + Cooldown;
        if (reaction == Reaction.Cheering) Cheer(firemen);
        else Sway(firemen);
        return reaction == Reaction.Cheering;
    }

    static Reaction PickReaction() => GameRandom.Range(0, 3f) switch
    {
        <= 1.3f => Reaction.None,
        <= 2 => Reaction.Cheering,
        _ => Reaction.Swaying,
    };

    static void Cheer(TruckFireman[] firemen)
    {
        foreach (var fireman in firemen) fireman.ReactToStart();
    }

    static void Sway(TruckFireman[] firemen)
    {
        foreach (var fireman in firemen) fireman.SetSpeedUp(isFaster: true);
    }
}
