using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>A crater and the alien that lives in it.</summary>
public sealed class Mole : AbstractTouchable
{
    const float MoveTime = .2f;
    const float SquashTime = .1f;
    const float ReleaseSeconds = .4f;
    const float SquashedScale = .8f;
    const float WobbleTime = 3;

    static readonly Colour[] hexColors = [new(0x68C3E2), new(0xA1C510), new(0x9A76AE), new(0xFD8ECF), new(0xFFE622)];

    static readonly string[] greetings = ["Happy", "Call", "Beg"];

    static readonly Colour red = new(0xFF2A1E);

    public MoleManager moleManager = null!;

    /// <summary>Seconds from a tap until somebody comes up again.</summary>
    public float Delay = .8f;

    /// <summary>Seconds that it stays up during a frenzy.</summary>
    public float redDelay = 1.2f;

    /// <summary>The alien. It moves up and down in its crater.</summary>
    public RiggedModelRenderer alien = null!;

    /// <summary>What gives way to a finger that finds nobody.</summary>
    public Transform crater = null!;

    /// <summary>Its height when it is hidden and when it looks out.⧉2</summary>
    public float hiddenHeight;
    public float visibleHeight;

    /// <summary>Who watches this one.</summary>
    public Tottle_WHAC tottle = null!;

    /// <summary>What it says, in the order of its colours.</summary>
    public string[] alienVOEvent = [];

    int currentColorIndex;
    Colour currentColour;
    Tweener? moving;
    Coroutine? leaving;
    Coroutine? wobbling;
    Coroutine? squashing;

    public bool isTemporarilyRed { get; private set; }

    /// <summary>Some of it can be seen, also while it ducks.</summary>
    public bool IsOut { get; private set; }

    Transform Body => alien.Transform;

    public void PopUp(bool changesColour)
    {
        if (!isTemporarilyRed)
        {
            if (changesColour) ChangeColor();
            Sound.Fire(alienVOEvent[currentColorIndex], Transform);
        }
        IsOut = true;
        leaving?.Stop();
        Move(visibleHeight).Eased(Ease.OutBack);
        alien.Require<Animator>().SetTrigger(Chance.Pick(greetings));
        if (tottle.IsIdle) tottle.TurnTo(Transform);
    }

    public void Hide()
    {
        leaving?.Stop();
        wobbling?.Stop();
        Body.LocalAngles = new(0, Body.LocalAngles.Y, 0);
        Duck();
    }

    /// <summary>Its time is short; whatever sends it away earlier takes this back.</summary>
    public void ScheduleLeaving(float seconds, Action leave) => After(ref leaving, seconds, leave);

    /// <summary>Rocks to and fro, less and less.</summary>
    public void Wobble()
    {
        float side = Chance.Value <= .5f ? -1 : 1;
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
        Over(ref wobbling, WobbleTime, progress =>
            Body.LocalAngles = new(0, Body.LocalAngles.Y, side * 15 * (1 - progress) * (1 - progress) * MathF.Sin(60 * progress)));
    }

    /// <summary>The next of its colours; it is not red any more.</summary>
    public void ChangeColor()
    {
        isTemporarilyRed = false;
        currentColorIndex = (currentColorIndex + 1) % hexColors.Length;
        SetColour(hexColors[currentColorIndex]);
    }

    public void ChangeToRedTemporarily()
    {
        isTemporarilyRed = true;
        SetColour(red);
    }

    protected override void OnStarted()
    {
        currentColorIndex = Array.IndexOf(moleManager.moles, this) % hexColors.Length;
        // What is painted like its body changes along with that.
        currentColour = alien.Colours[0];
        SetColour(hexColors[currentColorIndex]);
    }

    protected override void HandleTap() => ReactToTouch();

    protected override void HandleDragBegin(PointerEvent eventData) => ReactToTouch();

    void ReactToTouch()
    {
        SceneController_WHAC.Instance.ResetTimeout();
        if (!moleManager.IsActive(this) || !IsOut)
        {
            Wobble();
            Sound.Restart(SFX.spsh_alien_ontap_wrong, Transform);
            Restart(ref squashing, Squash());
            return;
        }
        Sound.Restart(SFX.spsh_alien_ontap);
        if (isTemporarilyRed && !moleManager.isFastModeActive)
        {
            moleManager.OnRedAlienTapped(this);
            return;
        }
        alien.Require<Animator>().SetTrigger("Startled");
        if (isTemporarilyRed)
        {
            // It keeps its place until its time is over.
            ChangeColor();
            Duck();
            moleManager.OnFrenzyTapped();
            return;
        }
        moleManager.OnMoleTapped(this);
        if (tottle.IsIdle) tottle.WaveAt(Transform);
    }

    void Duck() => Move(hiddenHeight).WhenDone(() =>
    {
        IsOut = false;
        // Down there a gesture that goes on would put its feelers through the ground beside the crater.
        alien.Require<Animator>().SetTrigger("Idle");
    });

    Tweener Move(float height)
    {
        moving?.Kill();
        return moving = Body.MoveLocalTo(MoveTime, y: height);
    }

    void SetColour(Colour colour)
    {
        foreach (ref var part in alien.Colours)
            if (part == currentColour) part = colour;
        currentColour = colour;
    }

    IEnumerator<Wait> Squash()
    {
        IsTouchable = false;
        try
        {
            yield return Over(SquashTime, progress => Press(Blend.Lerp(1, SquashedScale, Easing.Quadratic.InOut(progress))));
            yield return Over(ReleaseSeconds, progress => Press(Blend.Lerp(SquashedScale, 1, Easing.Quadratic.InOut(progress))));
        }
        finally { IsTouchable = true; }

        void Press(float height) => crater.LocalScale = new(1 + (1 - height) / 2, height, 1 + (1 - height) / 2);
    }
}
