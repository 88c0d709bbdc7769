using R3;

namespace Mobbi.FamilyCamping;

/// <summary>Squirrel that sleeps and snores near the campfire. A tap wakes it briefly.</summary>
public sealed class AC_SleepySquirrel : SimpleSquirrel
{
    const string SnoreSoundGroup = "vo_fc_mobbi_snore_animals";
    const float AwakeTime = 3.1f;
    const float NodHeight = .35f;

    public MobbiCharacterHead head = null!;
    public MobbiAnimalEyes eyes = null!;

    /// <summary>Point that the sleeping squirrel looks at. Moves up and down to make the squirrel nod.</summary>
    public Transform sleepFocus = null!;

    /// <summary>Angular frequency of the sleeping squirrel's nods, in radians per second.</summary>
    public float headNodSpeed = 1;

    Coroutine? nodding;
    bool isTappable;

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!isTappable) return;
        isTappable = false;
        base.OnPointerClick(pointer);
        Sound.Stop(SnoreSoundGroup);
        head.ObjectOfInterest = null;
        head.LookAround();
        eyes.OpenEyes();
        After(AwakeTime, ToIdle);
    }

    /// <summary>Makes the squirrel fall asleep.</summary>
    public void ToIdle()
    {
        isTappable = true;
        PlaySnore();
        head.ObjectOfInterest = sleepFocus;
        eyes.CloseEyes();
        Restart(ref nodding, HeadNod());
    }

    protected override void OnStarted() =>
        AC_Controller.SceneChangeObservable.Subscribe(HandleSceneChange).RegisterTo(this.GetDestroyToken());

    void HandleSceneChange(SceneChangeState state)
    {
        if (state == SceneChangeState.Out) nodding?.Stop();
        else if (state != SceneChangeState.None) ToIdle();
    }

    void PlaySnore()
    {
        Sound.Stop(SnoreSoundGroup);
        Sound.RaiseEvent(AC_Controller.AudioId.SquirrelSnore, Transform);
    }

    IEnumerator<Wait> HeadNod()
    {
        for (float angle = 0; ; angle += Time.Delta * headNodSpeed)
        {
            float height = (MathF.Sin(angle) + 1) * .5f * NodHeight;
            sleepFocus.LocalPosition = sleepFocus.LocalPosition with { Y = height };
            yield return Wait.NextFrame;
        }
    }
}
