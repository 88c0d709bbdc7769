using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Brick with a printed number, which is spoken when the brick is tapped.</summary>
/// <example section="Building" seen="HomeDecorating/Kitchen"/>
public class NumberCallBlock : Component, IPointerDown, IPointerUp
{
    /// <summary>Maximum duration of a tap, in seconds.</summary>
    const float clickTrigger = .3f;

    public SoundSource? aSource;

    /// <summary>Textures of all numbers, starting with 1.</summary>
    public Texture[] numberTextures = [];

    /// <summary>Whether the number is also spoken when the brick appears.</summary>
    public bool speaksAtOnce;

    /// <summary>Whether the number is already spoken when the brick is touched, and not only after a tap.</summary>
    public bool speaksOnTouch;

    NumberReader? numberVOs;
    double pointerDownTime;
    int myNumber = -1;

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
        if (myNumber < 0 && FindNumber() is > 0 and var number) myNumber = number;
        if (myNumber > 0) Speak(myNumber);
    }

    /// <summary>Speaks a number with the brick's own sound source. Override it if the scene has a shared voice.</summary>
    protected virtual void Speak(int number) => numberVOs?.PlayNumberVO(number);

    protected override void OnStarted()
    {
        if (aSource.IsAlive()) numberVOs = new(aSource, "No local VO for ({0}), falling back to English");
        if (speaksAtOnce) PlaySound();
    }

    int FindNumber()
    {
        var renderer = this.GetBelow<Renderer>(inactive: true);
        var print = renderer?.Properties.Texture(Surface.Decal) ?? renderer?.SharedMaterial?.Properties.Texture(Surface.Decal);
        return print is null ? 0 : Array.IndexOf(numberTextures, print) + 1;
    }
}
