using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Star on top of a lamp that the player can press like a button. When turned on, the star and the lamp flash and sparkle for a few
/// seconds, in different colours each time.
/// </summary>
/// <example section="Lamps and music" seen="AmusementPark/Teacups">`Add(StarBrick.Prefab)`, then `TurnOn()`</example>
public class FlashingStar : Component, IPointerDown, IPointerUp
{
    const int FlashCount = 8;

    /// <summary>Duration of each flash, and of the pause after it, in seconds.</summary>
    const float FlashSeconds = .5f;

    const float ShineSeconds = 2 * FlashSeconds * FlashCount;

    /// <summary>Movable part of the star, which is at <see cref="buttonPressedPosition"/> while the player presses it.</summary>
    public Transform button = null!;
    public Vector3 buttonPressedPosition = new(0, 0, .045f);

    public KiroPlasticMaterial[] lamps = [];
    public KiroPlasticMaterial[] stars = [];

    /// <summary>Light that the lamp casts on nearby objects, in the current colour.</summary>
    public Glow glow = null!;

    /// <summary>
    /// Colour schemes of the star and the lamp. Each call of <see cref="TurnOn"/> uses the next one, and starts over after the last.
    /// </summary>
    public StarColours[] schemes = [];

    // Initial colours of all lamps and stars, which they have while the light is off.
    (KiroPlasticMaterial Part, RgbaColour Colour)[] restColours = [];
    Coroutine? shining;
    Coroutine? flashing;
    int nextSchemeIndex;

    public bool IsOn => shining is { IsRunning: true };

    /// <summary>Starts flashing in the next colour scheme, even if the star is already on.</summary>
    public virtual void TurnOn()
    {
        var scheme = schemes[nextSchemeIndex];
        nextSchemeIndex = (nextSchemeIndex + 1) % schemes.Length;
        Restart(ref shining, Shine(scheme));
        Restart(ref flashing, Flash(scheme));
    }

    /// <summary>Stops flashing immediately, and restores the initial colours of the star and the lamp.</summary>
    public void TurnOff()
    {
        shining?.Stop();
        flashing?.Stop();
        HideLights();
        RestoreColours();
    }

    public virtual void OnPointerDown(PointerEvent pointer) => button.LocalPosition = buttonPressedPosition;

    public void OnPointerUp(PointerEvent pointer) => button.LocalPosition = default;

    protected override void OnStarted()
    {
        restColours = [.. lamps.Concat(stars).Select(static part => (part, part.Color))];
        HideLights();
    }

    void HideLights()
    {
        glow.Object.IsActive = false;
        foreach (var scheme in schemes) scheme.Sparks.Object.IsActive = false;
    }

    void SetColours(RgbaColour lamp, RgbaColour star)
    {
        foreach (var material in lamps) material.Color = lamp;
        foreach (var material in stars) material.Color = star;
    }

    void RestoreColours()
    {
        foreach (var (part, colour) in restColours) part.Color = colour;
    }

    IEnumerator<Wait> Shine(StarColours scheme)
    {
        HideLights();
        glow.Colour = scheme.Lamp;
        scheme.Sparks.Object.IsActive = true;
        glow.Object.IsActive = true;
        yield return Wait.Seconds(ShineSeconds);
        HideLights();
    }

    IEnumerator<Wait> Flash(StarColours scheme)
    {
        for (int i = 0; i < FlashCount; i++)
        {
            SetColours(scheme.Lamp, scheme.Star);
            yield return Wait.Seconds(FlashSeconds);
            RestoreColours();
            yield return Wait.Seconds(FlashSeconds);
        }
    }
}
