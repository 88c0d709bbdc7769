namespace Mobbi.AnimalNurturing;

/// <summary>
/// Component that controls the wishes of the pet and its thought bubble. While the pet sleeps, the bubble shows the alarm clock.
/// </summary>
public sealed class ThoughtBubbleController : HouseComponent
{
    /// <summary>Delay between the reaction to a brick and the next wish, in seconds.</summary>
    const float ThoughtCooldown = 2;

    /// <summary>Additional delay before a new wish appears, in seconds.</summary>
    const float RiseDelay = .1f;

    static readonly Wish[] wishes = Enum.GetValues<Wish>();

    public PictureBubble bubble = null!;

    /// <summary>Renderer of the coloured disc behind the picture, in the colour of the room where the wish can be granted.</summary>
    public SpriteRenderer plate = null!;

    Coroutine? thinking;
    Coroutine? revealing;

    /// <summary>Latest wish, even if the thought bubble is hidden. Null before the first wish and while the pet sleeps.</summary>
    public Wish? CurrentThought { get; private set; }

    public bool ThoughtBubbleVisible => bubble.IsShown;

    /// <summary>Shows a random wish after a delay. If a wish is already visible, only hides it.</summary>
    /// <param name="delay">Delay before the wish appears, in seconds.</param>
    public void RevealThoughtBubble(float delay)
    {
        bool wasVisible = ThoughtBubbleVisible;
        bubble.Hide();
        if (!wasVisible) After(ref revealing, delay, Reveal);
    }

    /// <summary>Makes the pet think of a new wish after a delay. Another call restarts the delay.</summary>
    public void StartThinking() => After(ref thinking, ThoughtCooldown, () =>
    {
        bubble.Hide();
        RevealThoughtBubble(RiseDelay);
        House.expressions.Show(Expression.Unimpressed);
    });

    /// <summary>Hides the current wish, and prevents new ones until <see cref="StartThinking"/> is called.</summary>
    public void DisableThinking()
    {
        thinking?.Stop();
        revealing?.Stop();
        Disappear();
    }

    /// <summary>Hides the wish and stops the prompt for it.</summary>
    public void Disappear()
    {
        House.prompt.ClearWish();
        bubble.Pop();
    }

    /// <summary>Hides the alarm clock in the thought bubble.</summary>
    public void AlarmDisappear() => bubble.Pop();

    /// <summary>Shows the alarm clock in the thought bubble. Called when the pet falls asleep.</summary>
    public void ShowAlarmClock()
    {
        DisableThinking();
        CurrentThought = null;
        plate.Colour = RoomColours.GetColour(RoomState.Bedroom);
        bubble.Hide();
        bubble.Show(WishPictures.Alarm);
    }

    protected override void OnStarted() => bubble.Tapped += () => Sound.PlayIfIdle(SFX.pets_thought_bubble_ontap, Transform);

    /// <summary>Shows the given wish, without prompting the player to grant it.</summary>
    internal void ShowWish(Wish wish)
    {
        CurrentThought = wish;
        plate.Colour = RoomColours.GetColour(wish);
        bubble.Hide();
        bubble.Show(WishPictures.GetPicture(wish));
    }

    /// <summary>Shows a random wish and prompts the player to grant it.</summary>
    void Reveal()
    {
        var wish = GameRandom.Pick(wishes);
        ShowWish(wish);
        House.prompt.Prompt(wish);
        House.lackOfCare.RestartTimer();
    }
}
