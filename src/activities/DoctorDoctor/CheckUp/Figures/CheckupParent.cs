using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The parent who watches the check-up from a stool.</summary>
sealed class CheckupParent : DoctorFigure
{
    /// <summary>Is moved to where it leaves the picture.</summary>
    public Transform exitPoint = null!;

    public void EnterScene(AttachPoint stoolAttachPoint) => Do(errand => TakeSeat(errand, stoolAttachPoint));

    public void ExitScene()
    {
        IsTappable = false;
        Do(Leave);
    }

    IEnumerator<Wait> TakeSeat(FigureTask errand, AttachPoint stool)
    {
        ResetNeck();
        yield return errand.Seek(stool.Transform, 1.2f);
        yield return Wait.Until(() => stool.IsAvailable);
        yield return HopOnto(errand, stool, .375f, .6f);
        SetTemporaryObjectOfInterest(Room.ActiveCheckupTottle!.HeadTransform, .1f, true);
    }

    IEnumerator<Wait> Leave(FigureTask errand)
    {
        yield return HopTo(errand, () => FloorAt(0, -.6f), .5f, .6f);
        exitPoint.Position = Room.screenRightPosition.Position.Add(x: 1) with { Z = Transform.Position.Z };
        yield return errand.Seek(exitPoint, .2f);
        IsTappable = true;
        NextFrame(() => this.SetShown(false));
    }
}
