namespace Mobbi.SpringToLife.Tests;

/// <summary>
/// Automated playthrough of the falling egg puzzle: tips each tree towards the next one until the egg is in the nest. Completes all levels
/// using only taps.
/// </summary>
sealed class EggDropPlaythrough() : Playthrough("SpringChicks/EggDrop")
{
    SceneController_ROCK game = null!;

    protected override void Play()
    {
        game = Require<SceneController_ROCK>();
        GuideEggToNest();
        if (CanTouch("Tree house"))
        {
            Tap("Tree house");
            Wait(.8f);
            TakeScreenshot("Who lives there?");
        }
        for (int i = 1; i < game.levels.Length; i++) GuideEggToNest();
    }

    void GuideEggToNest()
    {
        // Waits for a new egg, because the previous egg may already have hatched.
        WaitUntil("an egg is on its way", () => game.Level.egg.Require<PhysicsBody>().IsDynamic);
        var level = game.Level;
        var cheers = ListenFor("kids_cheer");
        RepeatUntil("the egg is in the nest", () => level.egg.HasLanded || game.Level != level, () => TipTreeUnderEgg(level));
        WaitForReward("everybody cheers", cheers);
        Wait(.8f);
        TakeScreenshot("A chick!");
        WaitUntil("another way down is ready", () => game.Level != level);
    }

    // Taps the tree on which the egg lies, on the side towards the next tree or the nest, so that the egg rolls there.
    void TipTreeUnderEgg(LevelController level)
    {
        bool isRolling = level.egg.Require<PhysicsBody>().Velocity.Length() > .3f;
        if (isRolling || FindTreeUnder(level.egg.Transform.Position) is not { } tree)
        {
            Wait(.3f);
            TakeScreenshot("There it rolls");
            return;
        }

        TakeScreenshot("It rests on a tree");
        var position = tree.Transform.Position;
        int side = FindNextBelow(level, position).X > position.X ? 1 : -1;
        Tap(Target.Beside(tree, side, .9f));
        Wait(1);
    }

    Tree? FindTreeUnder(Vector3 egg) => game.Level.trees.Find(tree =>
    {
        var position = tree.Transform.Position;
        return MathF.Abs(position.X - egg.X) < 1.6f && egg.Y - position.Y is > .5f and < 2.2f;
    });

    // Returns the position of the nearest tree below a position, or that of the nest if it is nearer.
    static Vector3 FindNextBelow(LevelController level, Vector3 position) =>
        level.trees.Select(static tree => tree.Transform.Position).Append(level.egg.nestCollider.Transform.Position)
            .Where(other => other.Y < position.Y - 1).MinBy(other => (position.Y - other.Y) * 10 + MathF.Abs(other.X - position.X));
}
