using static Mobbi.Farm.BathTimeAnimal;

namespace Mobbi.Farm;

/// <summary>Steps of an animal's bath: mud, suds, rinsing and leaving. The next step depends on the animal's peg and coat.</summary>
sealed class BathRoutine(BathTimeAnimal animal)
{
    /// <summary>Probability that a clean animal leaves instead of taking another bath.</summary>
    const float LeaveProbability = .65f;

    /// <summary>Starts the animal's next bath step. Returns false if there is none, or if the peg for it is occupied.</summary>
    public bool TryContinue() => animal.State switch
    {
        BTAnimalBathingState.Clean => TryLeaveOrGetDirty(),
        BTAnimalBathingState.InMud => TryContinueMudBath(),
        BTAnimalBathingState.Dirty => TryGetWashed(),
        BTAnimalBathingState.InWater => TryFinishWash(),
        BTAnimalBathingState.Sudsy => TryGetRinsed(),
        _ => false,
    };

    bool TryLeaveOrGetDirty()
    {
        bool leaves = animal.WasDirty && GameRandom.Happens(LeaveProbability);
        if (!leaves) return animal.TryRunJumpInMud(shouldIgnoreBounds: false);
        animal.RunOffScreen();
        return true;
    }

    bool TryContinueMudBath()
    {
        if (animal.coat.IsFullyCovered) animal.JumpOutOfMud();
        else animal.mudPeg.Signal();
        return true;
    }

    bool TryGetWashed()
    {
        if (animal.TryRunJumpInTrough(shouldIgnoreBounds: false)) return true;
        SendAwayCleanBather();
        return false;
    }

    // An animal that was clean when it was put into the pool would never leave it.
    void SendAwayCleanBather()
    {
        if (animal.waterPeg.AttachedItem is BathTimeAnimal { coat.IsDirty: false } bather) bather.JumpOutOfWashingPool();
    }

    bool TryFinishWash()
    {
        animal.waterPeg.Signal();
        bool isWashed = animal.WasDirty && !animal.coat.IsDirty;
        if (isWashed) animal.JumpOutOfWashingPool();
        return isWashed;
    }

    bool TryGetRinsed()
    {
        bool mustGetDirtyFirst = !animal.WasDirty;
        if (mustGetDirtyFirst && !animal.TryRunJumpInMud(shouldIgnoreBounds: false)) return false;
        LeaveOrCallBucket();
        return true;
    }

    void LeaveOrCallBucket()
    {
        if (GameRandom.Happens(LeaveProbability)) animal.RunOffScreen();
        else BathTimeController.Instance.SignalBucket();
    }
}
