using R3;

namespace Mobbi.FamilyCamping;

/// <summary>A squirrel that dozes, nods and snores by the fire, and wakes for a moment when it is tapped.</summary>
public sealed class AC_SleepySquirrel : SimpleSquirrel
{
    const string SnoreSoundGroup = "vo_fc_mobbi_snore_animals";

    public MobbiCharacterHead head = null!;
    public MobbiAnimalEyes eyes = null!;

    /// <summary>What the sleeping head looks at; it goes up and down.</summary>
    public Transform sleepFocus = null!;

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
        After(3.1f, ToIdle);
    }

    /// <summary>Falls asleep.</summary>
    public void ToIdle()
    {
        isTappable = true;
        Snore();
        head.ObjectOfInterest = sleepFocus;
        eyes.CloseEyes();
        Restart(ref nodding, HeadNod());
    }

    protected override void OnStarted() => AC_Controller.SceneChangeObservable.Subscribe(HandleSceneChange).RegisterTo(this.DestroyToken());

    void HandleSceneChange(SceneChangeState state)
    {
        if (state == SceneChangeState.Out) nodding?.Stop();
        else if (state != SceneChangeState.None) ToIdle();
    }

    void Snore()
    {
        Sound.Stop(SnoreSoundGroup);
        Sound.Fire(AC_Controller.AudioId.SquirrelSnore, Transform);
    }

    IEnumerator<Wait> HeadNod()
    {
        for (float time = 0; ; time += Time.Delta * headNodSpeed)
        {
            sleepFocus.LocalPosition = sleepFocus.LocalPosition with { Y = (MathF.Sin(time) + 1) * .5f * .35f };
            yield return Wait.Frame;
        }
    }
}
