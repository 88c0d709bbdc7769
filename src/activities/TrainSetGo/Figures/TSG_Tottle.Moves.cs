using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

// How it gets off, and what it does with its pet.
public partial class TSG_Tottle
{
    /// <summary>Jumps from its seat to the ground before the train.</summary>
    public void JumpOffTrain(Action? doOnComplete = null)
    {
        jumpOffTrainTarget.Position = jumpOffTrainTarget.Position with { X = Transform.Position.X, Y = 0 };
        JumpUntouched(jumpOffTrainTarget, doAlways: () =>
        {
            Detach();
            doOnComplete?.Invoke();
        });
    }

    /// <summary>Drops to the ground before the train: somebody has taken its seat away.</summary>
    public void FallOutOfTrainPart()
    {
        Transform.Position = Transform.Position with { Z = jumpOffTrainTarget.Position.Z };
        Detach();
        TrySetState(new FallingState(TowardViewer));
    }

    public void StandUp()
    {
        Detach();
        animator.IsSitting = false;
        WhenIdle(() => TrySetState(new StandUpState()));
    }

    public void FreakOut()
    {
        animator.IsSitting = false;
        TrySetState(new FreakingState(new IdleState()));
    }

    /// <summary>Whirls round with it for joy.</summary>
    public void CelebrateWithPet(TSG_Tottle pet)
    {
        pet.IsTouchable = false;
        _celebrationPet = pet;
        var spinning = new TSGTottleStates.SpinningState(new IdleState(), HandleCelebrationComplete, LetPetGo);
        if (TrySetState(spinning)) OnCelebrationBegin?.Invoke(this);
        else LetPetGo();
    }

    void HandleCelebrationComplete() => OnCelebrationComplete?.Invoke(this);

    // Also if a finger has ended the fun.
    void LetPetGo()
    {
        if (_celebrationPet.OrNone() is not { } pet) return;
        _celebrationPet = null;
        pet.IsTouchable = true;
        petHoldPoint!.Detach(pet);
    }

    void HandlePetAttached(IAttachable item, AttachPoint point)
    {
        if (item is TSG_Tottle pet && pets.Contains(pet)) CelebrateWithPet(pet);
    }

    // It stands on its feet again.
    void HandlePetDetached(IAttachable item, AttachPoint point)
    {
        var pet = item.transform;
        pet.SetPose(pet.Position with { Y = 0 }, Angle.Turn(pet.Angles with { X = 0 }));
    }
}
