namespace Toybox.Examples;

/// <summary>A tap on the lamp sends everybody to sleep under the stars, and the next one wakes them.</summary>
public sealed class BedroomController : PageController<BedroomController>
{
    const float FaintStars = .25f, Dusk = .6f;

    public Friend lamp = null!;
    public Stage stage = null!;
    public Glow glow = null!;
    public Projector stars = null!;
    public List<Animator> sleepers = [];

    public bool IsDark { get; private set; }

    public override void HandleTimeOut() => lamp.Invite();

    protected override void OnCreated()
    {
        base.OnCreated();
        stars.Brightness = FaintStars;
        lamp.OnTap += _ => Switch();
    }

    void Switch()
    {
        IsDark = !IsDark;
        stage.MeltTo(IsDark ? Moods.RoomByNight with { Glowing = default } : Moods.RoomByNight, Dusk);
        Glides.Kill(glow);
        Glides.To(glow, () => glow.Brightness, IsDark ? 0 : 1, Dusk, brightness =>
        {
            glow.Brightness = brightness;
            stars.Brightness = float.Lerp(1, FaintStars, brightness);
        });
        foreach (var sleeper in sleepers) sleeper.SetBool("IsSleeping", IsDark);
        Sound.Play(IsDark ? "vo_character_snore" : "vo_character_hello", sleepers[0].Transform);
    }
}
