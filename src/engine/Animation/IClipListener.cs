namespace Toybox;

/// <summary>Hears of the marks in clips that play on its object: feet that touch the ground, a door that is open.</summary>
public interface IClipListener
{
    void OnClipMark(string name);
}
