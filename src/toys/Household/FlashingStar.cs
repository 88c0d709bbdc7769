using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// A star and the lamp below it, which flash and sparkle for some seconds whenever they are turned on, each time in the next colours. A
/// part of it may give way to a finger.
/// </summary>
/// <example when="Makes music and light" seen="AmusementPark/Teacups">
/// `Add(StarBrick.Design)`, `FlashingStar.TurnOn()`
/// </example>
public class FlashingStar : Component, IPointerDown, IPointerUp
{
    const float ShineTime = 8;
    const float FlashSeconds = .5f;

    /// <summary>What a finger presses in, and how far.</summary>
    public Transform button = null!;
    public Vector3 buttonPressedPosition = new(0, 0, .045f);

    public KiroPlasticMaterial[] lamps = [];
    public KiroPlasticMaterial[] stars = [];

    /// <summary>Shines on the neighbours in the colour of the lamp.</summary>
    public Glow glow = null!;

    /// <summary>They come in turn.</summary>
    public StarColours[] colours = [];

    Tint[] restColours = [];
    Coroutine? shining;
    Coroutine? flashing;
    int next;

    public bool IsOn => shining is { IsRunning: true };

    /// <summary>Begins with the next colours, whether it is on or not.</summary>
    public virtual void TurnOn()
    {
        var now = colours[next];
        next = (next + 1) % colours.Length;
        Restart(ref shining, Shine(now));
        Restart(ref flashing, Flash(now));
    }

    /// <summary>At once, and in the colours of its bricks again.</summary>
    public void TurnOff()
    {
        shining?.Stop();
        flashing?.Stop();
        HideLights();
        Fade();
    }

    public virtual void OnPointerDown(PointerEvent pointer) => button.LocalPosition = buttonPressedPosition;

    public void OnPointerUp(PointerEvent pointer) => button.LocalPosition = default;

    protected override void OnStarted()
    {
        restColours = [.. lamps.Concat(stars).Select(static part => part.Color)];
        HideLights();
    }

    void HideLights()
    {
        glow.Object.IsActive = false;
        foreach (var one in colours) one.Sparks.Object.IsActive = false;
    }

    void SetColours(Tint lamp, Tint star)
    {
        foreach (var part in lamps) part.Color = lamp;
        foreach (var part in stars) part.Color = star;
    }

    void Fade()
    {
        for (int i = 0; i < restColours.Length; i++) (i < lamps.Length ? lamps[i] : stars[i - lamps.Length]).Color = restColours[i];
    }

    IEnumerator<Wait> Shine(StarColours now)
    {
        HideLights();
        glow.Colour = now.Lamp;
        now.Sparks.Object.IsActive = true;
        glow.Object.IsActive = true;
        yield return Wait.Seconds(ShineTime);
        HideLights();
    }

    IEnumerator<Wait> Flash(StarColours now)
    {
        for (float time = 0; time < ShineTime; time += 2 * FlashSeconds)
        {
            SetColours(now.Lamp, now.Star);
            yield return Wait.Seconds(FlashSeconds);
            Fade();
            yield return Wait.Seconds(FlashSeconds);
        }
    }
}
