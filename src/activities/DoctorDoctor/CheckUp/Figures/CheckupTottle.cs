using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Patient of the check-up, who walks in, waves, cheers after each medical check, and leaves with a teddy bear.</summary>
sealed class CheckupTottle : DoctorFigure
{
    const float StoppingDistance = .15f;

    public PropHoldPoint teddyBearHoldPoint = null!;

    Coroutine? waving;
    BaseProp? bear;

    /// <summary>Always true, so that the patient can hold the teddy bear even in the catching state.</summary>
    public override bool IsAvailableToHoldProp => true;

    public void SetTappable(bool isTappable) => IsTappable = isTappable;

    public void Cheer() => Celebrate();

    public void EnterScene() => StartTask(WalkIn);

    public void Excited()
    {
        waving?.Stop();
        WhenIdle(BeHappy);
    }

    public void CatchState() => TrySetState(new CatchState(new IdleState()));

    public void CatchTeddyBear(BaseProp newBear)
    {
        bear = newBear;
        bear.AttachToPoint(teddyBearHoldPoint);
    }

    /// <summary>Makes the patient walk off-screen once idle. Then hides the patient, and destroys the teddy bear.</summary>
    public void ExitScene(Transform exitPoint) =>
        WhenIdle(() => Seek(exitPoint, StoppingDistance, doOnComplete: () => WhenIdle(RemoveTottle)));

    void BeHappy()
    {
        if (TrySetState(new HappyState(new IdleState())))
            PushExpression(HumanExpression.Laughing2, duration: 1.5f, overwritePreviousExpressions: false);
    }

    void RemoveTottle()
    {
        SetTappable(true);
        DestroyBear();
        this.SetShown(false);
    }

    void DestroyBear()
    {
        bear?.Detach();
        bear?.Object.Destroy();
        bear = null;
    }

    IEnumerator<Wait> WalkIn(FigureTask task)
    {
        ResetNeck();
        yield return task.Seek(Room.patientWaitingPoint, StoppingDistance);
        yield return task.TurnTo(Viewer);
        After(ref waving, seconds: .4f, () => WaveAtCamera());
        Room.RevealNewClipboardOptions();
    }
}
