namespace Mobbi.AnimalNurturing;

/// <summary>
/// Chooses the pet's wishes and shows them in its thought bubble. While the pet is asleep, the bubble shows the alarm clock.
/// </summary>
public sealed class ThoughtBubbleController : HouseComponent
{
    /// <summary>Delay between the pet's reaction to a brick and its next wish, in seconds.</summary>
    const float ThoughtCooldown = 2;

    /// <summary>Additional delay before a new wish appears in the thought bubble, in seconds.</summary>
    const float RiseDelay = .1f;

    static readonly Wish[] wishes = Enum.GetValues<Wish>();

    public PictureBubble bubble = null!;

    /// <summary>Disc behind the picture of a wish, in the colour of the room where the wish can be granted.</summary>
    public SpriteRenderer plate = null!;

    Coroutine? thinking;
    Coroutine? revealing;

    /// <summary>
    /// The pet's latest wish, even while the thought bubble is hidden. Null before the first wish and while the pet sleeps.
    /// </summary>
    public Wish? CurrentThought { get; private set; }

    public bool ThoughtBubbleVisible => bubble.IsShown;

    /// <summary>Whether a new wish is about to appear after a call to <see cref="StartThinking"/>.</summary>
    public bool IsThinking => thinking is { IsRunning: true } || revealing is { IsRunning: true };

    /// <summary>Shows a random wish in the thought bubble after a delay. If a wish is already visible, hides it instead.</summary>
    /// <param name="delay">Delay before the wish appears, in seconds.</param>
    public void RevealThoughtBubble(float delay)
    {
        bool wasVisible = ThoughtBubbleVisible;
        bubble.Hide();
        if (!wasVisible) RevealAfter(delay);
    }

    /// <summary>Makes the pet think of a new wish after a delay. Another call restarts the delay.</summary>
    public void StartThinking() => After(ref thinking, ThoughtCooldown, () =>
    {
        bubble.Hide();
        RevealAfter(RiseDelay);
        House.expressions.Show(Expression.Unimpressed);
    });

    /// <summary>Hides the pet's current wish, and prevents new wishes until <see cref="StartThinking"/> is called.</summary>
    public void DisableThinking()
    {
        thinking?.Stop();
        revealing?.Stop();
        Disappear();
    }

    /// <summary>Hides the wish in the thought bubble, and stops the idle prompt for it.</summary>
    public void Disappear()
    {
        House.brickWobbler.ClearWish();
        bubble.Pop();
    }

    /// <summary>Hides the alarm clock in the thought bubble.</summary>
    public void AlarmDisappear() => bubble.Pop();

    /// <summary>Shows the alarm clock in the thought bubble. Called when the pet falls asleep.</summary>
    public void ShowAlarmClock()
    {
        DisableThinking();
        CurrentThought = null;
        Show(WishPictures.Alarm, RoomColours.GetColour(RoomState.Bedroom));
    }

    protected override void OnStarted() => bubble.Tapped += () => Sound.PlayIfIdle(SFX.pets_thought_bubble_ontap, Transform);

    /// <summary>Shows a wish in the thought bubble without starting the idle prompt for it.</summary>
    internal void ShowWish(Wish wish)
    {
        CurrentThought = wish;
        Show(WishPictures.GetPicture(wish), RoomColours.GetColour(wish));
    }

    void Show(Texture picture, Colour plateColour)
    {
        plate.Colour = plateColour;
        bubble.Hide();
        bubble.Show(picture);
    }

    void RevealAfter(float delay) => After(ref revealing, delay, Reveal);

    /// <summary>Shows a random wish in the thought bubble, and starts the idle prompt for it.</summary>
    void Reveal()
    {
        var wish = GameRandom.Pick(wishes);
        ShowWish(wish);
        House.brickWobbler.PromptFor(wish);
        House.lackOfCare.RestartTimer();
    }
}
