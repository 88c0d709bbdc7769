namespace Mobbi.Treehouse;

/// <summary>Shows the bedroom, and hides it while a kid is dreaming.</summary>
sealed class BedroomStage(DRTRSceneController game)
{
    /// <summary>Hides the bedroom and everyone in it, except the kid whose dream is starting.</summary>
    public void HideExcept(DRTR_Fig dreamer)
    {
        foreach (var child in game.kids) child.Object.IsActive = child == dreamer;
        game.bedroom.IsActive = false;
        game.grandma.Object.IsActive = false;
        game.dreamCloud.Stop();
    }

    /// <summary>Shows the bedroom and everyone in it, and hides the dream trees.</summary>
    public void Show()
    {
        var camera = SubSceneSession.FindFor(game).Camera;
        game.lightingZone.Lighting = game.nightLighting;
        camera.Pose = camera.DefaultPose;
        game.bedroom.IsActive = true;
        foreach (var tree in game.trees) tree.Object.IsActive = false;
        game.farTrees.Object.IsActive = false;
        foreach (var child in game.kids) child.Object.IsActive = true;
        game.grandma.Object.IsActive = true;
        game.dreamCloud.Stop();
    }

    /// <summary>Puts the kids into their beds, where they stay awake until <see cref="LetKidsFallAsleep"/> is called.</summary>
    public void PutKidsToBed()
    {
        foreach (var (child, bed) in game.kids.Zip(game.beds))
        {
            child.SetDraggable(draggable: false);
            child.AttachToPoint(bed);
        }
    }

    /// <summary>Makes the kids who are still awake in their beds fall asleep, each after a short delay.</summary>
    public void LetKidsFallAsleep()
    {
        foreach (var (child, bed) in game.kids.Zip(game.beds))
        {
            game.After(GameRandom.Range(1, 2f), () =>
            {
                if (child.AttachPoint == bed && child.IsIdle) child.TrySetState(new FallingAsleepState(new DeepSleepState()));
            });
        }
    }
}
