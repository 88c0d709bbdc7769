using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Crater with an alien that pops up, as in a whack-a-mole game. The player taps the alien while it is out.</summary>
public sealed class Mole : AbstractTouchable
{
    const float MoveTime = .2f;
    const float WobbleTime = 3;

    /// <summary>Animator triggers of the alien's greeting gestures, one of which plays when it appears.</summary>
    static readonly string[] greetings = ["Happy", "Call", "Beg"];

    public MoleManager moleManager = null!;

    /// <summary>Delay between a tap on this alien and the next alien's appearance, in seconds.</summary>
    public float Delay = .8f;

    /// <summary>Time that the alien stays visible in fast mode, in seconds.</summary>
    public float redDelay = 1.2f;

    /// <summary>3D model of the alien, which moves up and down in the crater.</summary>
    public RiggedModelRenderer alien = null!;

    /// <summary>Rim of the crater, which is squashed when the player touches the crater but misses the alien.</summary>
    public Transform crater = null!;

    /// <summary>Local y coordinate of the alien while it is hiding in the crater.</summary>
    public float hiddenHeight;

    /// <summary>Local y coordinate of the alien while it is visible above the crater.</summary>
    public float visibleHeight;

    /// <summary>Astronaut who watches this crater and reacts to the alien in it.</summary>
    public Tottle_WHAC tottle = null!;

    /// <summary>Names of the sounds that the alien makes when it appears, one per colour.</summary>
    public string[] alienVOEvent = [];

    readonly CraterRim rim;
    readonly AlienColour colour;
    Tweener? moving;
    Coroutine? leaving;
    Coroutine? wobbling;

    public Mole()
    {
        rim = new(this);
        colour = new(this);
    }

    /// <summary>Whether the alien is temporarily red. Tapping a red alien starts fast mode, in which many red aliens appear.</summary>
    public bool isTemporarilyRed => colour.IsRed;

    /// <summary>Whether the alien is at least partly visible above the crater.</summary>
    public bool IsOut { get; private set; }

    Transform Body => alien.Transform;
    Animator AlienAnimator => alien.Require<Animator>();

    protected override void OnStarted() => colour.Initialize(craterIndex: Array.IndexOf(moleManager.moles, this));

    /// <summary>Makes the alien pop up from its crater, with a gesture and a sound.</summary>
    /// <param name="changesColour">Whether the alien takes its next colour. Ignored if the alien is red.</param>
    public void PopUp(bool changesColour)
    {
        if (!isTemporarilyRed)
        {
            if (changesColour) ChangeColor();
            Sound.RaiseEvent(alienVOEvent[colour.Index], Transform);
        }
        IsOut = true;
        leaving?.Stop();
        Move(visibleHeight).WithEase(Ease.OutBack);
        AlienAnimator.SetTrigger(GameRandom.Pick(greetings));
        if (tottle.IsIdle) tottle.TurnTo(Transform);
    }

    Tweener Move(float height)
    {
        moving?.Kill();
        moving = Body.MoveLocalTo(MoveTime, y: height);
        return moving;
    }

    /// <summary>Cancels all of the alien's animations, and hides it in its crater.</summary>
    public void Hide()
    {
        leaving?.Stop();
        wobbling?.Stop();
        Tilt(0);
        // An alien that has just been tapped stays startled until it is back in its crater.
        if (!AlienAnimator.IsInState("Startled")) EndGesture();
        MoveIntoCrater();
    }

    void Tilt(float degrees) => Body.LocalEulerAngles = new(0, Body.LocalEulerAngles.Y, degrees);

    // Ends the current gesture. Otherwise, the antennae of a hidden alien would stick out of the ground next to its crater.
    void EndGesture() => AlienAnimator.SetTrigger("Idle");

    void MoveIntoCrater() => Move(hiddenHeight).WhenDone(() =>
    {
        IsOut = false;
        EndGesture();
    });

    /// <summary>Schedules the alien's departure. Cancelled if the alien is hidden or pops up again first.</summary>
    /// <param name="seconds">Delay before the departure, in seconds.</param>
    /// <param name="leave">Called at the end of the delay, to make the alien leave.</param>
    public void ScheduleLeaving(float seconds, Action leave) => After(ref leaving, seconds, leave);

    /// <summary>Makes the alien wobble, to prompt the player to tap it.</summary>
    public void Wobble()
    {
        var wobble = new PromptWobble(MaxDegrees: GameRandom.NextValue <= .5f ? -15 : 15, Frequency: 60);
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
        Over(ref wobbling, WobbleTime, progress => Tilt(wobble.GetAngle(progress)));
    }

    /// <summary>Changes the alien to its next normal colour, also if it is red.</summary>
    public void ChangeColor() => colour.ChangeToNext();

    public void ChangeToRedTemporarily() => colour.ChangeToRed();

    protected override void HandleTap() => ReactToTouch();

    void ReactToTouch()
    {
        SceneController_WHAC.Instance.ResetTimeout();
        bool isHit = moleManager.IsActive(this) && IsOut;
        if (!isHit)
        {
            ReactToMiss();
            return;
        }
        Sound.Restart(SFX.spsh_alien_ontap);
        if (!isTemporarilyRed) HandleHit();
        else if (moleManager.isFastModeActive) HandleFastModeHit();
        else moleManager.OnRedAlienTapped(this);
    }

    void ReactToMiss()
    {
        Wobble();
        Sound.Restart(SFX.spsh_alien_ontap_wrong, Transform);
        rim.Squash();
    }

    void HandleHit()
    {
        AlienAnimator.SetTrigger("Startled");
        moleManager.OnMoleTapped(this);
        if (tottle.IsIdle) tottle.WaveAt(Transform);
    }

    /// <summary>
    /// Hides an alien that was tapped in fast mode. It still counts as visible for the rest of its time, so that no other alien takes its
    /// place.
    /// </summary>
    void HandleFastModeHit()
    {
        AlienAnimator.SetTrigger("Startled");
        ChangeColor();
        MoveIntoCrater();
        moleManager.ReduceMaxMolesUp();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        // Otherwise, a short drag also counts as a tap, which misses the alien that has just been hit.
        eventData.CanClick = false;
        ReactToTouch();
    }
}
