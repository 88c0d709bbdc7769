namespace Mobbi.FamilyCamping;

/// <summary>Sends family members to bed in the tent, and fetches them back to the campfire.</summary>
sealed class Bedtime(AC_Controller controller)
{
    CampingTent Tent => controller.tent;

    /// <summary>Makes a character walk to the tent and go to sleep there.</summary>
    public void SendHumanToBed(AC_MobbiHuman human)
    {
        human.ClearActions();
        human.DisableHolding = true;
        human.WalkTo(Tent.entrancePeg.Transform.Position, stoppingDistance: 1, () => WalkIntoTent(human),
            alwaysDo: () => human.DisableHolding = human.IsInTent);
    }

    /// <summary>Makes a character at the tent's entrance walk in and go to sleep.</summary>
    public void WalkIntoTent(AC_MobbiHuman human)
    {
        human.SetInTent(true);
        human.WalkTo(Tent.sleepingPeg.Transform.Position, stoppingDistance: .3f, () => FallAsleep(human),
            alwaysDo: () => human.SetInTent(Tent.IsOccupant(human)));
    }

    /// <summary>Wakes a character in the tent, who then walks back to the campfire.</summary>
    public void FetchFromBed(AC_MobbiHuman human)
    {
        human.Idle();
        human.Transform.LocalScale = Vector3.One;
        Tent.RemoveOccupant(human);
        bool hasReachedEntrance = false;
        human.WalkTo(Tent.entrancePeg.Transform.Position, stoppingDistance: 1, callback: () => hasReachedEntrance = true, alwaysDo: () =>
        {
            if (hasReachedEntrance) WalkToFire(human);
            else human.LeaveTent();
        });
    }

    void FallAsleep(AC_MobbiHuman human)
    {
        const float HiddenScale = .05f;
        Tent.AddOccupant(human);
        human.Sleep();
        human.Transform.LocalScale = new(HiddenScale);
        // A sleeping figure with an enabled Walker would block the way of the next one.
        human.Require<Walker>().IsEnabled = false;
    }

    void WalkToFire(AC_MobbiHuman human)
    {
        Action onArrival = controller.songTime ? SingIfStillTime : human.Greet;
        human.WalkTo(human.singMark.Position, stoppingDistance: .5f, onArrival, alwaysDo: human.LeaveTent);

        void SingIfStillTime()
        {
            if (controller.songTime) human.Sing();
        }
    }
}
