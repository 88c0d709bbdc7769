using static Mobbi.Farm.BathTimeAnimal.BTAnimalBathingState;

namespace Mobbi.Farm.Tests;

/// <summary>Automated playthrough of the animal bath: leads an animal through the mud, the suds and the rinse.</summary>
sealed class BathPlaythrough() : Playthrough("Farm/Bath")
{
    BathTimeController bath = null!;

    protected override void Play()
    {
        bath = Require<BathTimeController>();
        var sparkled = Watch(() => bath.ActiveAnimals.Any(animal => animal.sparkleParticles.IsPlaying && animal.State == Clean));
        RepeatUntil("an animal is washed", sparkled, Wash);
        Wait(.4f);
        WaitForReward("it sparkles", sparkled);
        Wait(4);
    }

    // Washes the animal whose bath is most advanced, because it obstructs the others.
    void Wash()
    {
        if (bath.ActiveAnimals.MaxBy(GetNextStep) is not { } animal)
        {
            if (!bath.shed.IsOpen && CanTouch(bath.shed.hinged)) Tap(bath.shed.hinged);
            return;
        }

        if (animal.IsPerformingAction || !animal.IsIdle() || !CanTouch(animal)) return;
        ContinueBath(animal);
        Wait(.7f);
    }

    void ContinueBath(BathTimeAnimal animal)
    {
        switch (animal.State)
        {
            case Sudsy when animal.WasDirty:
                Rinse(animal);
                break;
            case Dirty:
                Drag(animal, onto: Target.Beside(Require<WashingPoolSnapPeg>(), 0, 3.4f));
                break;
            case Sudsy or InWater when !animal.WasDirty:
                Drag(animal, onto: Target.Beside(Require<MudSnapPeg>(), 0, 3));
                break;
            default:
                if (animal.State == InWater && animal.coat.IsDirty) TakeScreenshot("Suds up to the ears");
                Tap(animal);
                break;
        }
    }

    // Steps of an animal's bath, in ascending order of priority.
    enum BathStep { EnterMud, LeaveMud, EnterPool, WaitForPool, LeavePool, LeaveStep, Rinse }

    BathStep GetNextStep(BathTimeAnimal animal) => animal.State switch
    {
        Sudsy when animal.WasDirty => BathStep.Rinse,
        _ when animal.Seat is BathTimeExitPeg => BathStep.LeaveStep,
        InWater when animal.WasDirty => BathStep.LeavePool,
        InWater when !bath.ActiveAnimals.Any(other => other.IsInMud) => BathStep.LeavePool,
        InMud when bath.ActiveAnimals.Any(other => other.IsInWater) => BathStep.WaitForPool,
        Dirty => BathStep.EnterPool,
        InMud => BathStep.LeaveMud,
        _ => BathStep.EnterMud,
    };

    void Rinse(BathTimeAnimal animal)
    {
        // The bucket does not reach an animal at the edge of the screen.
        if (!CanSee(animal.bucketTarget.Position))
        {
            Drag(animal, onto: Require<BathTimeExitPeg>());
            return;
        }

        var finger = Press(bath.bucket).MoveTo(animal.bucketTarget.Position, seconds: .3f);
        Wait(.6f);
        TakeScreenshot("A bucket of water");
        Wait(.9f);
        finger.Lift();
    }
}
