using static Mobbi.FamilyCamping.CanoeController;

namespace Mobbi.FamilyCamping;

/// <summary>Characters in a canoe, who react together to events such as collisions.</summary>
/// <param name="canoe">Component that runs the delayed reactions.</param>
/// <param name="seats">Pegs on the seats of the canoe.</param>
sealed class CanoeCrew(Component canoe, BaseSnapPeg[] seats)
{
    CharacterReaction activeCharacterReaction = CharacterReaction.Null;

    /// <summary>Makes all characters in the canoe react, each after a random delay. Cancels the previous reaction.</summary>
    public void React(CharacterReaction reaction)
    {
        activeCharacterReaction = reaction;
        foreach (var seat in seats)
        {
            if (seat.AttachedItem is not CanoeAdventureCharacter character) continue;
            var (delay, react) = GetReaction(character, reaction);
            canoe.After(delay, () =>
            {
                if (activeCharacterReaction == reaction && character.Seat == seat) react?.Invoke();
            });
        }
    }

    static (float Delay, Action? React) GetReaction(CanoeAdventureCharacter character, CharacterReaction reaction) => reaction switch
    {
        CharacterReaction.Idle => (0, character.ToIdle),
        CharacterReaction.Happy => (GameRandom.Range(0, .5f), character.Happy),
        CharacterReaction.Celebration => (GameRandom.Range(0, .35f), character.PlayCelebration),
        CharacterReaction.FreakOut => (GameRandom.Range(0, .25f), character.FreakOut),
        CharacterReaction.Bumping => (.3f, () => character.SetBumping(true)),
        CharacterReaction.Rapids => (0, character.Rapids),
        _ => (0, null),
    };
}
