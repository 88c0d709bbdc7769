using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Doctor who listens to the patients' hearts. Her right arm is raised to hold the stethoscope.</summary>
sealed class HeartbeatDoctor : HeartbeatFig
{
    FigureTask? examination;

    /// <summary>Whether the doctor is on her way to the patient on the couch, or listening to the patient's heart.</summary>
    public bool IsExamining => examination is { IsRunning: true };

    /// <summary>Moves the doctor to her place in the middle of the room.</summary>
    public void Init()
    {
        AppearAt(OriginalPosition.Position);
        Transform.Rotation = OriginalPosition.Rotation;
    }

    /// <summary>Makes the doctor turn to the door and wave at a kid who comes in.</summary>
    public void Greet(Transform entrance, HeartbeatFig child) => StartTask(task => GreetChild(task, entrance, child));

    /// <summary>Makes the doctor walk to the couch, and listen to the heart of the patient there.</summary>
    public void ExaminePatient(HeartbeatRoute route) => examination = StartTask(task => Examine(task, route));

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }

    IEnumerator<Wait> GreetChild(FigureTask task, Transform entrance, HeartbeatFig child)
    {
        yield return task.TurnTo(entrance);
        WaveAt(child.HeadTransform);
    }

    IEnumerator<Wait> Examine(FigureTask task, HeartbeatRoute route)
    {
        var couch = Room.couchAttachPoint;
        yield return task.WaitUntilReady();
        // The doctor can be sent just to leave the X-ray box.
        bool hasNobodyToExamine = couch.Attached is null;
        bool isInXRayBox = Room.xRayBox.Point.IsOccupiedBy(this);
        if (hasNobodyToExamine && !isInXRayBox) yield break;
        if (IsAttached) yield return JumpFromAttachPoint(task);
        yield return task.Seek(GetNearestPatientPoint(), stoppingDistance: .1f);
        Room.ResetTimeout();
        if (couch.Attached is not null) yield return task.TurnTo(couch.Transform);
        if (couch.Attached is HeartbeatFig patient && route.IsExaminationNext) yield return Wait.For(ListenToHeart(task, patient));
        yield return task.TurnTo(Viewer);
    }

    Transform GetNearestPatientPoint()
    {
        var (left, right) = (Room.awayFromPatientPointLeft, Room.awayFromPatientPointRight);
        float leftDistance = Vector3.Distance(left.Position, Transform.Position);
        float rightDistance = Vector3.Distance(right.Position, Transform.Position);
        return leftDistance < rightDistance ? left : right;
    }

    IEnumerator<Wait> ListenToHeart(FigureTask task, HeartbeatFig patient)
    {
        Room.PlayHeartbeatAudio(patient.Ailment, isXray: false);
        if (Room.IsChildCured)
        {
            Room.CelebrateHealthyHeart();
            yield return task.TurnTo(Viewer);
            yield return task.PlayGesture(Celebrate);
            yield return task.Seek(Room.centerStage, stoppingDistance: .25f);
        }
        else Room.SendChildToXRay();
    }
}
