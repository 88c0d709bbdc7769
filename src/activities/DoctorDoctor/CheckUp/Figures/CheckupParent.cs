using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Parent who sits on a stool during the check-up.</summary>
sealed class CheckupParent : DoctorFigure
{
    /// <summary>
    /// Off-screen position to which the parent walks when leaving. Placed beyond the right edge of the screen before use.
    /// </summary>
    public Transform exitPoint = null!;

    public void EnterScene(AttachPoint stoolAttachPoint) => StartTask(task => TakeSeat(task, stoolAttachPoint));

    public void ExitScene()
    {
        IsTappable = false;
        StartTask(Leave);
    }

    IEnumerator<Wait> TakeSeat(FigureTask task, AttachPoint stool)
    {
        ResetNeck();
        yield return task.Seek(stool.Transform, stoppingDistance: 1.2f);
        yield return Wait.Until(() => stool.IsAvailable);
        yield return HopOnto(task, stool, seconds: .375f, height: .6f);
        SetTemporaryObjectOfInterest(Room.ActiveCheckupTottle!.HeadTransform, timeOut: .1f, overrideCurrent: true);
    }

    IEnumerator<Wait> Leave(FigureTask task)
    {
        yield return HopTo(task, () => GetFloorPosition(0, -.6f), seconds: .5f, height: .6f);
        exitPoint.Position = Room.screenRightPosition.Position.Add(x: 1) with { Z = Transform.Position.Z };
        yield return task.Seek(exitPoint, stoppingDistance: .2f);
        IsTappable = true;
        NextFrame(() => this.SetShown(false));
    }
}
