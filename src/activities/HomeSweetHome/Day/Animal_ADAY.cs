namespace Mobbi.HomeSweetHome;

/// <summary>The cat or the dog of the family.</summary>
public sealed class Animal_ADAY : RoomTottle
{
    public Transform initialPosition = null!;

    /// <summary>Place just inside the front door.</summary>
    public Transform houseEntrance = null!;

    /// <summary>Place in front of the front door.</summary>
    public Transform figHouseStartPosition = null!;

    /// <summary>Basket inside the house.</summary>
    public AttachPoint hidingPoint = null!;

    /// <summary>Places in the garden between which the animal runs.</summary>
    public Transform[] runPath = [];

    public ParticleSystem sleepingVFX = null!;
    public PassageDoor door = null!;

    public bool IsInside => AttachPoint == hidingPoint;

    public bool IsAsleep => CurrentState is SleepingState;

    /// <summary>Puts the animal at a place immediately.</summary>
    public void AppearAt(Transform target, bool isAsleep)
    {
        Rest();
        IsTappable = true;
        IsDraggable = true;
        Transform.SetPose(target.Position, target.Rotation);
        if (isAsleep) CloseEyes();
        else OpenEyes();
    }

    /// <summary>Makes the animal sleep.</summary>
    public void CloseEyes()
    {
        TrySetState(new SleepingState());
        sleepingVFX.Play();
    }

    /// <summary>Wakes the animal.</summary>
    public void OpenEyes()
    {
        sleepingVFX.Stop();
        if (IsAsleep) TrySetState(new IdleState());
    }

    /// <summary>Returns the steps of a chase with the other animal: a run around the garden, and then sleep.</summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> Chase(FigureTask task, float delay)
    {
        OpenEyes();
        yield return Wait.Seconds(delay);
        for (int i = 0; i < 7; i++) yield return task.Seek(runPath[i % runPath.Length], .3f, doRun: true);
        yield return Wait.For(GoBack(task, sleeps: true));
    }

    /// <summary>Returns the steps of a run with the children, and back to the animal's place.</summary>
    /// <param name="delay">Delay before the run, in seconds.</param>
    public IEnumerator<Wait> RunAlong(FigureTask task, float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var target in runPath) yield return task.Seek(target, .3f, doRun: true);
        yield return Wait.For(GoBack(task, sleeps: false));
    }

    /// <summary>Returns the steps in which the animal follows the other one while the player drags it.</summary>
    public IEnumerator<Wait> Follow(FigureTask task, Animal_ADAY other)
    {
        OpenEyes();
        while (other.IsDragging)
        {
            yield return task.Seek(other.Transform, 1);
            yield return Wait.Seconds(.3f);
        }
    }

    /// <summary>Returns the steps of a walk along a path, and back to the animal's place to sleep.</summary>
    public IEnumerator<Wait> Stroll(FigureTask task, Transform[] path)
    {
        foreach (var target in path) yield return task.Seek(target, .3f);
        yield return Wait.For(GoBack(task, sleeps: true));
    }

    /// <summary>Returns the steps back to the animal's place.</summary>
    public IEnumerator<Wait> GoBack(FigureTask task, bool sleeps)
    {
        yield return task.Seek(initialPosition, .2f, doRun: true);
        yield return task.TurnTo(Camera.For(this).Transform);
        if (sleeps) CloseEyes();
    }

    /// <summary>Returns the steps into the house.</summary>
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
