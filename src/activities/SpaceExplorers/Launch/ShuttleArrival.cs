namespace Mobbi.SpaceExplorers;

/// <summary>Arrival of the shuttle at the launch pad. It rolls in on its wheels, waits for a tap, and stands up.</summary>
sealed class ShuttleArrival(BO_SceneController game)
{
    enum Pose { Lying, ReadyToStand, Standing }

    Pose pose;
    Tweener? hop;

    /// <summary>Whether the shuttle has rolled in and is waiting for a tap to stand up.</summary>
    public bool CanStandUp => pose == Pose.ReadyToStand;

    /// <summary>Whether the shuttle is upright or already standing up.</summary>
    public bool IsStanding => pose == Pose.Standing;

    Transform Carrier => game.shuttleParent;

    /// <summary>Moves the shuttle back to its off-screen start position.</summary>
    public void ReturnToEntry() => Carrier.SetPose(game.shuttleEntry.Position, game.shuttleEntry.Rotation);

    /// <summary>Resets the shuttle for a new arrival, with its wheels extended.</summary>
    public void LieDown()
    {
        pose = Pose.Lying;
        game.shuttleWheels.IsActive = true;
        game.shuttleWheels.Transform.LocalScale = Vector3.One;
    }

    public Wait RollIn(float seconds) => Wait.For(Carrier.MoveTo(game.shuttleStandupPosition.Position, seconds));

    /// <summary>Lets the player make the shuttle stand up with a tap. Called when it has rolled in.</summary>
    public void AllowStandingUp() => pose = Pose.ReadyToStand;

    /// <summary>Prompts the player to tap the shuttle with a sound, and with a hop if it is ready to stand up.</summary>
    public void PromptPlayer()
    {
        if (IsStanding || hop is { IsAlive: true }) return;
        Sound.RaiseEvent("Mobbi_Prompt", game.spaceShuttle.Transform);
        if (!CanStandUp) return;
        float height = GameRandom.Range(.2f, .3f);
        float seconds = GameRandom.Range(.4f, .7f);
        hop = Carrier.JumpLocalTo(Carrier.LocalPosition, height, seconds, count: 2);
    }

    public void StandUp()
    {
        if (IsStanding) return;
        pose = Pose.Standing;
        hop?.Kill();
        game.RunCoroutine(Stand());
    }

    IEnumerator<Wait> Stand()
    {
        const float Seconds = 1;
        Sound.RaiseEvent("Shuttle_Transition_To_Stand", game.spaceShuttle.Transform);
        Carrier.MoveTo(game.plintPlacement.Position, Seconds);
        RetractWheels();
        yield return Wait.For(Carrier.RotateTo(game.plintPlacement.Rotation, Seconds).WithEase(Ease.OutBack));
        game.HandleShuttleStanding();
    }

    void RetractWheels()
    {
        const float Seconds = .5f;
        var wheels = game.shuttleWheels;
        wheels.Transform.ScaleTo(0, Seconds).WithEase(Ease.InBack).WhenDone(() => wheels.IsActive = false);
    }
}
