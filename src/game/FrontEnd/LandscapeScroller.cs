using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Slowly scrolls the landscape behind the title screen.</summary>
sealed class LandscapeScroller : Component
{
    public const float Speed = .16f;

    public AbstractMainMenuBackgroundElements? Land { get; set; }

    protected override void OnUpdate() => Land!.Move(Time.Delta * Speed);
}
