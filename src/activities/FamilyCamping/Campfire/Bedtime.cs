namespace Mobbi.FamilyCamping;

/// <summary>Sends members of the family to bed in the tent, and fetches them back to the campfire.</summary>
sealed class Bedtime(AC_Controller controller)
{
    CampingTent Tent => controller.tent;

    /// <summary>Makes a figure walk to the tent and sleep there.</summary>
    public void SendHumanToBed(AC_MobbiHuman figure)
    {
        figure.ClearActions();
        figure.DisableHolding = true;
        figure.WalkTo(Tent.entrancePeg.Transform.Position, stoppingDistance: 1, () => WalkIntoTent(figure),
            alwaysDo: () => figure.DisableHolding = figure.IsInTent);
    }

    /// <summary>Makes a figure at the entrance walk into the tent and sleep there.</summary>
    public void WalkIntoTent(AC_MobbiHuman figure)
    {
        SetInTent(true);
        figure.WalkTo(Tent.sleepingPeg.Transform.Position, stoppingDistance: .3f, () => FallAsleep(figure),
            alwaysDo: () => SetInTent(Tent.IsOccupant(figure)));

        void SetInTent(bool isInTent)
        {
            figure.IsInTent = isInTent;
            figure.DisableHolding = isInTent;
        }
    }

    /// <summary>Wakes a figure in the tent, which walks back to the campfire.</summary>
    public void FetchFromBed(AC_MobbiHuman figure)
    {
        figure.Idle();
        figure.Transform.LocalScale = Vector3.One;
        Tent.RemoveOccupant(figure);
        bool hasReachedEntrance = false;
        figure.WalkTo(Tent.entrancePeg.Transform.Position, stoppingDistance: 1, callback: () => hasReachedEntrance = true, alwaysDo: () =>
        {
            if (hasReachedEntrance) WalkToFire(figure);
            else LeaveTent(figure);
        });
    }

    void FallAsleep(AC_MobbiHuman figure)
    {
        const float HiddenScale = .05f;
        Tent.AddOccupant(figure);
        figure.Sleep();
        figure.Transform.LocalScale = new(HiddenScale);
        // A sleeping figure with an enabled Walker would block the way of the next one.
        figure.Require<Walker>().IsEnabled = false;
    }

    void WalkToFire(AC_MobbiHuman figure)
    {
        Action onArrival = controller.songTime ? SingIfStillTime : figure.Greet;
        figure.WalkTo(figure.singMark.Position, stoppingDistance: .5f, onArrival, alwaysDo: () => LeaveTent(figure));

        void SingIfStillTime()
        {
            if (controller.songTime) figure.Sing();
        }
    }

    // Lets a figure hold objects again, unless it sings.
    static void LeaveTent(AC_MobbiHuman figure)
    {
        figure.IsInTent = false;
        figure.DisableHolding = figure.IsSinging;
    }
}
