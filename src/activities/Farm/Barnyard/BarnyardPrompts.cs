namespace Mobbi.Farm;

/// <summary>
/// Prompts for an idle player in the barnyard. A door rattles if animals are asleep behind it; if all are awake, a character attracts
/// attention.
/// </summary>
static class BarnyardPrompts
{
    /// <summary>Plays one prompt for an idle player: a barn door rattles, or a character attracts attention.</summary>
    public static void ShowRandomPrompt(GM_Controller barnyard)
    {
        var sleepersDoors = GetDoorPerSleeper(barnyard);
        if (sleepersDoors.Count > 0) GameRandom.Pick(sleepersDoors).Signal();
        else PromptWithCharacter(barnyard);
    }

    /// <summary>
    /// Returns the doors with sleeping animals behind them. Each door is listed once per sleeping animal, which weights a random pick.
    /// </summary>
    static List<Flap> GetDoorPerSleeper(GM_Controller barnyard)
    {
        List<Flap> doors = [];
        foreach (var door in barnyard.barn.Doors)
        {
            int sleeperCount = barnyard.GetAnimalsBehind(door).Count(animal => animal.IsAsleep);
            doors.AddRange(Enumerable.Repeat(door, sleeperCount));
        }

        return doors;
    }

    /// <summary>Makes a random visible character prompt the player.</summary>
    static void PromptWithCharacter(GM_Controller barnyard)
    {
        IEnumerable<AbstractCharacter> preferred = GameRandom.Happens(.6f) ? barnyard.Humans : barnyard.Animals;
        var inviter = preferred.Where(IsVisible).RandomElement() ?? barnyard.AllCharacters.Where(IsVisible).RandomElement();
        (inviter as ITimeOutHandler)?.HandleTimeOut();
        if (inviter == barnyard.waterkid) barnyard.feeding.SplashWaterBucket(numParticles: 8, speedMultiplier: 1);
    }

    /// <summary>Whether the player can see a character. False for animals behind a closed door.</summary>
    static bool IsVisible(AbstractCharacter character) => character is not FarmCharacter { Draggable.IsEnabled: false }
        && Camera.GetCameraOf(character).IsInView(character.Transform.Position, margin: .5f);
}
