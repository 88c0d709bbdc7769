namespace Toybox.Toys.Cards;

/// <summary>
/// Playing card on a <see cref="CardTable"/>, with animations for all common moves. Can travel, turn, pulse and wobble at the same time. A
/// new animation replaces a running one of the same kind.
/// </summary>
public class PlayingCard : Component, IPointerClick
{
    public const float FlipTime = .25f;
    public const float DealTime = .5f;

    const float PopInSeconds = .65f;

    // Distances between the card's centre and the edge of the screen, at the start of RollIn and at the end of DriftOff.
    const float RollInMargin = 300;
    const float DriftOffMargin = 500;

    static readonly Vector2 aboveTheTable = new(0, 2500);

    CardFace? face;
    Coroutine? travel;
    Coroutine? turn;
    Coroutine? pulse;
    Coroutine? wobble;
    bool isSlot;

    /// <summary>
    /// Raised when the card is tapped, even during an animation. All handlers are removed when the card is reused from the object pool.
    /// </summary>
    public event Action<PlayingCard>? Tapped;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    public Texture? Picture
    {
        get => Face.Picture;
        set => Face.Picture = value;
    }

    public bool ShowsFront { get; private set; }

    bool IsTravelling => travel is { IsRunning: true };

    public bool IsWobbling => wobble is { IsRunning: true };

    public bool IsAnimating => IsTravelling || IsWobbling || turn is { IsRunning: true } || pulse is { IsRunning: true };

    /// <summary>Texture for the back of the card.</summary>
    protected virtual Texture Back => CardArt.Back;

    /// <summary>Texture for the front of the card.</summary>
    protected virtual Texture Front => CardArt.Front;

    /// <summary>Tintable texture for the frame on the front of the card.</summary>
    protected virtual Texture Frame => CardArt.Frame;

    CardFace Face => face ??= new(Rect, Frame);

    float RightEdge => Transform.Parent!.Object.Require<UiRect>().Width / 2;

    public virtual void OnPointerClick(PointerEvent pointer) => Tapped?.Invoke(this);

    /// <summary>Turns the card into an empty slot with a dashed outline.</summary>
    public void ShowAsSlot()
    {
        isSlot = true;
        ShowSide(isFront: false);
    }

    /// <summary>Deals the card: moves it to a position while spinning it.</summary>
    public void DealTo(Vector2 position, Action? onComplete = null)
    {
        Transform.MoveToFront();
        Travel(position, startAngle: GameRandom.Range(-360, 360f), endAngle: 0, DealTime, Ease.OutSine, onComplete);
    }

    /// <summary>Rolls the card in from the left edge of the screen, with two full turns.</summary>
    public void RollIn(Vector2 position, Action? onComplete = null)
    {
        Rect.AnchoredPosition = position with { X = -RightEdge - RollInMargin };
        Travel(position, startAngle: 720, endAngle: 0, seconds: 1.5f, Ease.OutQuad, onComplete);
    }

    /// <summary>Makes the card pop up at a position, growing to full size with a wobble.</summary>
    public void PopIn(Vector2 position, Action? onComplete = null)
    {
        Rect.AnchoredPosition = position;
        Animate(ref travel, seconds: PopInSeconds, progress => Transform.LocalScale = new(Ease.OutBack.Evaluate(progress)), onComplete);
        Wobble(seconds: PopInSeconds, degrees: 50);
    }

    /// <summary>Moves the card to a position while resizing it.</summary>
    public void MoveTo(Vector2 position, Vector2 size, float seconds, Action? onComplete = null)
    {
        var from = Rect.AnchoredPosition;
        var fromSize = Rect.Size;
        Animate(ref travel, seconds, progress =>
        {
            float eased = Ease.OutQuad.Evaluate(progress);
            Rect.AnchoredPosition = Vector2.Lerp(from, position, eased);
            Rect.Size = Vector2.Lerp(fromSize, size, eased);
        }, onComplete);
    }

    /// <summary>Moves the card off the right edge of the screen and returns it to the object pool.</summary>
    public void DriftOff(float seconds = .75f, Action? onComplete = null)
    {
        var target = Rect.AnchoredPosition with { X = RightEdge + DriftOffMargin };
        Travel(target, startAngle: 0, endAngle: GameRandom.Range(-30, 30f), seconds, Ease.InSine, ReturnToTable);

        void ReturnToTable()
        {
            var table = Object.GetInParents<CardTable>()!;
            table.ReturnCard(this);
            onComplete?.Invoke();
        }
    }

    /// <summary>Flips the card face up or face down.</summary>
    public void Flip(bool toFront, Action? onComplete = null)
    {
        StopWobbling();
        Animate(ref turn, FlipTime, progress =>
        {
            if (progress >= .5f) ShowSide(toFront);
            Face.Turn(progress * 180, progress);
        }, onComplete);
    }

    /// <summary>Spins the card about its vertical axis, slowing down towards the end.</summary>
    public void Spin(int turns, float seconds, Action? onComplete = null) => Animate(ref turn, seconds, progress =>
    {
        float angle = Ease.OutQuad.Evaluate(progress) * 360 * turns;
        Face.Turn(angle, progress);
    }, onComplete);

    /// <summary>Pulses the card: enlarges it in front of the other cards and shrinks it again.</summary>
    /// <param name="atLargest">Called each time the card reaches its maximum scale.</param>
    public void Pulse(float scale, float seconds, float delay = 0, int times = 1, Action? atLargest = null, Action? onComplete = null)
    {
        StopWobbling();
        Transform.MoveToFront();
        CallWhenDone(Restart(ref pulse, AnimatePulse(scale, seconds / 2, delay, times, atLargest)), onComplete);
    }

    /// <summary>Wobbles the card from side to side until the movement dies down.</summary>
    public void Wobble(float seconds = .5f, float degrees = 15)
    {
        const float RadiansPerSecond = 24;
        float amplitude = GameRandom.Happens(.5f) ? degrees : -degrees;
        Over(ref wobble, seconds, progress =>
            Face.Tilt = amplitude * MathF.Pow(1 - progress, 2) * MathF.Sin(progress * seconds * RadiansPerSecond));
    }

    public void StopWobbling()
    {
        wobble?.Stop();
        Face.Tilt = 0;
    }

    /// <summary>Fades in a coloured frame on the front of the card. The frame disappears when the card is turned face down.</summary>
    public void FadeInOutline(RgbaColour colour, float seconds = .5f) =>
        Over(seconds, progress => Face.FrameColour = colour.WithAlpha(progress));

    /// <summary>Resets a card from the object pool and places it off-screen.</summary>
    internal void SetUp(Texture? texture, Vector2 size, bool isFaceUp)
    {
        Tapped = null;
        Picture = texture;
        isSlot = false;
        Face.HideFrame();
        Face.ResetPose();
        Rect.Size = size;
        Rect.AnchoredPosition = aboveTheTable;
        Transform.LocalScale = Vector3.One;
        Transform.LocalRotation = Quaternion.Identity;
        ShowSide(isFaceUp);
    }

    void ShowSide(bool isFront)
    {
        ShowsFront = isFront;
        if (isFront) Face.ShowFront(isSlot ? CardArt.Slot : Front);
        else Face.ShowBack(isSlot ? CardArt.Slot : Back);
    }

    void Travel(Vector2 target, float startAngle, float endAngle, float seconds, Ease ease, Action? onComplete)
    {
        var start = Rect.AnchoredPosition;
        StopWobbling();
        Animate(ref travel, seconds, progress =>
        {
            float eased = ease.Evaluate(progress);
            Rect.AnchoredPosition = Vector2.Lerp(start, target, eased);
            Transform.LocalEulerAngles = new(0, 0, float.Lerp(startAngle, endAngle, eased));
        }, onComplete);
    }

    void Animate(ref Coroutine? animation, float seconds, Action<float> step, Action? onComplete) =>
        CallWhenDone(Over(ref animation, seconds, step), onComplete);

    /// <summary>Calls <paramref name="onComplete"/> after an animation, once <see cref="IsAnimating"/> no longer includes it.</summary>
    void CallWhenDone(Coroutine animation, Action? onComplete)
    {
        if (onComplete is not null) RunCoroutine(WaitAndCall());

        IEnumerator<Wait> WaitAndCall()
        {
            yield return Wait.For(animation);
            onComplete();
        }
    }

    IEnumerator<Wait> AnimatePulse(float scale, float halfSeconds, float delay, int pulseCount, Action? atLargest)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int i = 0; i < pulseCount; i++)
        {
            foreach (var wait in ScaleTo(scale, halfSeconds)) yield return wait;
            atLargest?.Invoke();
            foreach (var wait in ScaleTo(1, halfSeconds)) yield return wait;
        }
    }

    IEnumerable<Wait> ScaleTo(float target, float seconds)
    {
        float start = Transform.LocalScale.X;
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            Transform.LocalScale = new(float.Lerp(start, target, Ease.OutSine.Evaluate(time / seconds)));
            yield return Wait.NextFrame;
        }
        Transform.LocalScale = new(target);
    }
}
