using Mobbi;

namespace Toybox.Examples;

/// <summary>Steams by itself, and whistles with all its might when it is tapped.</summary>
public sealed class Kettle : AbstractTappable
{
    public Steam? steam;

    protected override void OnStarted() => steam!.StartSteam();

    protected override void HandleTap()
    {
        steam!.Burst();
        Object.Act("Shake");
        Sound.Play("kettle_whistle", Transform);
    }
}
