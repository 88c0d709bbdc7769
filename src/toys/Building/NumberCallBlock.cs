using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Brick with a printed number that it says out loud when tapped.</summary>
/// <example section="Building" seen="HomeDecorating/Kitchen"/>
public class NumberCallBlock : Component, IPointerDown, IPointerUp
{
    /// <summary>Maximum duration of a tap, in seconds. Longer touches are ignored.</summary>
    const float clickTrigger = .3f;

    public SoundSource? soundSource;

    /// <summary>Number textures that can be printed on the brick, starting with 1.</summary>
    public Texture[] numberTextures = [];

    /// <summary>Whether the brick also says its number when it appears.</summary>
    public bool speaksImmediately;

    /// <summary>Whether the brick says its number on touch down instead of at the end of a tap.</summary>
    public bool speaksOnTouch;

    NumberReader? numberReader;
    double pointerDownTime;

    // Number printed on the brick, or null until it has been looked up.
    int? printedNumber;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        pointerDownTime = Time.UnscaledNow;
        if (speaksOnTouch) PlaySound();
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (!speaksOnTouch && Time.UnscaledNow - pointerDownTime < clickTrigger) PlaySound();
    }

    public void PlaySound()
    {
        printedNumber ??= FindPrintedNumber();
        if (printedNumber is { } number) Speak(number);
    }

    /// <summary>
    /// Plays the recording of a number through the brick's own sound source. Override to share one voice between all bricks of a scene.
    /// </summary>
    protected virtual void Speak(int number) => numberReader?.PlayNumberVO(number);

    protected override void OnStarted()
    {
        if (soundSource.IsAlive()) numberReader = new(soundSource, missingVoicesFormat: "No local VO for ({0}), falling back to English");
        if (speaksImmediately) PlaySound();
    }

    /// <summary>Returns the number printed on the brick, or null if there is none.</summary>
    int? FindPrintedNumber()
    {
        var renderer = this.GetInChildren<Renderer>(includeInactive: true);
        if (renderer is null) return null;
        var print = renderer.Properties.GetTexture(Surface.Decal) ?? renderer.SharedMaterial?.Properties.GetTexture(Surface.Decal);
        int index = print is null ? -1 : Array.IndexOf(numberTextures, print);
        return index < 0 ? null : index + 1;
    }
}
