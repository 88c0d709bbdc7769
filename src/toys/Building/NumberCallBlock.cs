using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>A brick with a number printed on it, which it speaks when it is tapped, or as soon as it is there.</summary>
/// <example when="Builds" seen="HomeDecorating/Kitchen"/>
public class NumberCallBlock : Component, IPointerDown, IPointerUp
{
    /// <summary>Held for as long, in seconds, it was not tapped.</summary>
    const float clickTrigger = .3f;

    public SoundSource? aSource;

    /// <summary>The prints, from the one that shows a 1.</summary>
    public Texture[] numberTextures = [];

    /// <summary>It also speaks when a menu has just handed it out.</summary>
    public bool speaksAtOnce;

    /// <summary>As soon as a finger comes down, and not only at a tap.</summary>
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

    /// <summary>With a voice of its own, unless the place has one for all.</summary>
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
