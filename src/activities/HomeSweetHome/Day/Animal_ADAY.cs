namespace Mobbi.HomeSweetHome;

/// <summary>The cat or the dog of the family.</summary>
public sealed class Animal_ADAY : RoomTottle
{
    public Transform initialPosition = null!;
    public Transform houseEntrance = null!;
    public Transform figHouseStartPosition = null!;
    public AttachPoint hidingPoint = null!;
    public Transform[] runPath = [];
    public ParticleSystem sleepingVFX = null!;
    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsAsleep => CurrentState is SleepingState;

    public void AppearAt(Transform target, bool isAsleep)
    {
        Rest();
        IsTappable = true;
        IsDraggable = true;
        Transform.SetPose(target.Position, target.Rotation);
        if (isAsleep) CloseEyes();
        else OpenEyes();
    }

    public void CloseEyes()
    {
        TrySetState(new SleepingState());
        sleepingVFX.Play();
    }

    public void OpenEyes()
    {
        sleepingVFX.Stop();
        if (IsAsleep) TrySetState(new IdleState());
    }

    /// <summary>After it or away from it: so many seconds of running, and then back to sleep.</summary>
    public IEnumerator<Wait> Chase(FigureTask task, float delay)
    {
        OpenEyes();
        yield return Wait.Seconds(delay);
        for (int i = 0; i < 7; i++) yield return task.Seek(runPath[i % runPath.Length], .3f, doRun: true);
        yield return Wait.For(GoBack(task, sleeps: true));
    }

    /// <summary>Along with the children, and back to its place.</summary>
    public IEnumerator<Wait> RunAlong(FigureTask task, float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var target in runPath) yield return task.Seek(target, .3f, doRun: true);
        yield return Wait.For(GoBack(task, sleeps: false));
    }

    /// <summary>To wherever a finger carries the other.</summary>
    public IEnumerator<Wait> Follow(FigureTask task, Animal_ADAY other)
    {
        OpenEyes();
        while (other.IsDragging)
        {
            yield return task.Seek(other.Transform, 1);
            yield return Wait.Seconds(.3f);
        }
    }

    public IEnumerator<Wait> Stroll(FigureTask task, Transform[] path)
    {
        foreach (var target in path) yield return task.Seek(target, .3f);
        yield return Wait.For(GoBack(task, sleeps: true));
    }

    public IEnumerator<Wait> GoBack(FigureTask task, bool sleeps)
    {
        yield return task.Seek(initialPosition, .2f, doRun: true);
        yield return task.TurnTo(Camera.For(this).Transform);
        if (sleeps) CloseEyes();
    }

    public IEnumerator<Wait> GoHome(FigureTask task)
    {
        OpenEyes();
        yield return task.Seek(figHouseStartPosition, .2f, doRun: true);
        IsTappable = false;
        IsDraggable = false;
        door.OpenDoor();
        yield return task.Seek(houseEntrance, .1f);
        AttachToPoint(hidingPoint);
    }
}
