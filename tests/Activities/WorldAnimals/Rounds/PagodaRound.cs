using Mobbi;
using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

/// <summary>Remembers who stands where, finds all pairs, and strikes the gong for the next game. Then it lets the stars whirl.</summary>
sealed class PagodaRound() : Round("WorldAnimals/Pagoda")
{
    MatchingPairGameController game = null!;

    protected override void Play()
    {
        game = Require<MatchingPairGameController>();
        if (game.IsAllDoorMatched()) Deal();
        Until("all pairs are found", game.IsAllDoorMatched, OpenDoor);
        Wait(3.5f);
        Reward("fireworks", () => All<ParticleSystem>().Exists(static sparks => sparks.Name == "Firework"));
        Deal();

        var stars = Require<StarController>();
        var whirled = Watch(() => stars.GroupSpin);
        Until("all stars whirl", whirled, () => Tap(AnyOf(All<StarTwinkle>())));
        Show("All stars whirl");
    }

    void Deal()
    {
        Until("the doors are shut", () => !game.UserStartedGame(), () =>
        {
            Uncover(game.gong);
            Tap(game.gong);
            Wait(.5f);
            Show("The gong begins a new game");
            Wait(5);
        });
    }

    void OpenDoor()
    {
        var shut = game.pagodaDoors.Where(static door => !door.IsOpen);
        // Whoever is known and stands alone is looked for; else any door may do.
        var next = game.DoorToMatch is { MatchingGameProp: { } guest } first
            ? shut.FirstOrDefault(door => door != first && door.MatchingGameProp?.GetMatchingIndex() == guest.GetMatchingIndex())
            : shut.FirstOrDefault(door => door.MatchingGameProp is { } prop
                && game.pagodaDoors.Any(other => other != door && other.MatchingGameProp?.GetMatchingIndex() == prop.GetMatchingIndex()));
        next ??= shut.FirstOrDefault(static door => door.MatchingGameProp is null) ?? shut.First();
        Uncover(next);
        Tap(next);
        Wait(.9f);
        if (game.DoorToMatch is null) Show(next.IsMatched ? "A pair" : "No pair");
    }

    void Uncover(Component component)
    {
        if (!CanTouch(component) && InTheWayOf(component)?.Get<Animal>() is { } animal) Drag(animal, onto: Target.InPicture(.82f, .12f));
    }
}
