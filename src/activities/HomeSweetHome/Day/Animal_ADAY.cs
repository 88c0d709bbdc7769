namespace Mobbi.HomeSweetHome;

/// <summary>The cat or the dog of the family.</summary>
public sealed class Animal_ADAY : RoomTottle
{
    public Transform initialPosition = null!, houseEntrance = null!, figHouseStartPosition = null!;
    public AttachPoint hidingPoint = null!;
    public Transform[] runPath = [];
    public ParticleSystem sleepingVFX = null!;
    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsAsleep => CurrentState is SleepingState;

    public void AppearAt(Transform place, bool isAsleep)
    {
        Rest();
        IsDraggable = IsTappable = true;
        Transform.SetPose(place.Position, place.Rotation);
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
    public IEnumerator<Wait> Chase(FigureTask errand, float delay)
    {
        OpenEyes();
        yield return Wait.Seconds(delay);
        for (int i = 0; i < 7; i++) yield return errand.Seek(runPath[i % runPath.Length], .3f, doRun: true);
        yield return Wait.For(GoBack(errand, sleeps: true));
    }

    /// <summary>Along with the children, and back to its place.</summary>
    public IEnumerator<Wait> RunAlong(FigureTask errand, float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var place in runPath) yield return errand.Seek(place, .3f, doRun: true);
        yield return Wait.For(GoBack(errand, sleeps: false));
    }

    /// <summary>To wherever a finger carries the other.</summary>
    public IEnumerator<Wait> Follow(FigureTask errand, Animal_ADAY other)
    {
        OpenEyes();
        while (other.IsDragging)
        {
            yield return errand.Seek(other.Transform, 1);
            yield return Wait.Seconds(.3f);
        }
    }

    public IEnumerator<Wait> Stroll(FigureTask errand, Transform[] path)
    {
        foreach (var place in path) yield return errand.Seek(place, .3f);
        yield return Wait.For(GoBack(errand, sleeps: true));
    }

    public IEnumerator<Wait> GoBack(FigureTask errand, bool sleeps)
    {
        yield return errand.Seek(initialPosition, .2f, doRun: true);
        yield return errand.TurnTo(Camera.Of(this).Transform);
        if (sleeps) CloseEyes();
    }

    public IEnumerator<Wait> GoHome(FigureTask errand)
    {
        OpenEyes();
        yield return errand.Seek(figHouseStartPosition, .2f, doRun: true);
        IsDraggable = IsTappable = false;
        door.OpenDoor();
        yield return errand.Seek(houseEntrance, .1f);
        AttachToPoint(hidingPoint);
    }
}
