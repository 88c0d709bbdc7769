namespace Mobbi.AnimalNurturing;

/// <summary>What the pet wishes for, and when it thinks of the next thing. Asleep it dreams of the alarm clock.</summary>
public sealed class ThoughtBubbleController : HouseComponent
{
    /// <summary>Seconds after a wish has been dealt with, and then until the next one rises.⧉2</summary>
    const float ThoughtCooldown = 2;
    const float RiseDelay = .1f;

    static readonly Wish[] wishes = Enum.GetValues<Wish>();

    public PictureBubble bubble = null!;

    /// <summary>Behind the picture, in the colour of the room that has what the pet wants.</summary>
    public SpriteRenderer plate = null!;

    Coroutine? thinking;
    Coroutine? revealing;

    /// <summary>The last wish, shown or hidden; none before the first, and in a dream.</summary>
    public Wish? CurrentThought { get; private set; }

    public bool ThoughtBubbleVisible => bubble.IsShown;

    /// <summary>Shows a wish that nobody can foresee. If there is one already, it only goes.</summary>
    public void RevealThoughtBubble(float delay)
    {
        bool wasVisible = ThoughtBubbleVisible;
        bubble.Hide();
        if (!wasVisible) After(ref revealing, delay, Reveal);
    }

    /// <summary>It will think of something new. Asked again before, it takes its time anew.</summary>
    public void StartThinking() => After(ref thinking, ThoughtCooldown, () =>
    {
        bubble.Hide();
        RevealThoughtBubble(RiseDelay);
        House.expressions.Show(Expression.Unimpressed);
    });

    /// <summary>Something else fills its mind.</summary>
    public void DisableThinking()
    {
        thinking?.Stop();
        revealing?.Stop();
        Disappear();
    }

    public void Disappear()
    {
        House.prompt.ForgetWish();
        bubble.Pop();
    }

    public void AlarmDisappear() => bubble.Pop();

    public void ShowAlarmClock()
    {
        DisableThinking();
        CurrentThought = null;
        plate.Colour = RoomColours.ColourOf(RoomState.Bedroom);
        bubble.Hide();
        bubble.Show(WishPictures.Alarm);
    }

    protected override void OnStarted() => bubble.Tapped += () => Sound.PlayIfIdle(SFX.pets_thought_bubble_ontap, Transform);

    /// <summary>A certain wish, of which nobody else hears.</summary>
    internal void ShowWish(Wish wish)
    {
        CurrentThought = wish;
        plate.Colour = RoomColours.ColourOf(wish);
        bubble.Hide();
        bubble.Show(WishPictures.PictureOf(wish));
    }

    void Reveal()
    {
        var wish = Chance.Pick(wishes);
        ShowWish(wish);
        House.prompt.Prompt(wish);
        House.lackOfCare.RestartTimer();
    }
}
