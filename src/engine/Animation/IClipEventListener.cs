namespace Toybox;

/// <summary>Hears of the marks in clips that play on its object: feet that touch the ground, a door that is open.</summary>
public interface IClipEventListener
{
    void OnClipEvent(string name);
}
