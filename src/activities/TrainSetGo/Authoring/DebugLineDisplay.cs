namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Shows the debug lines (<see cref="DebugLines"/>) while enabled.</summary>
sealed class DebugLineDisplay : Component
{
    protected override void OnEnabled() => DebugLines.AreShown = true;

    protected override void OnDisabled() => DebugLines.AreShown = false;
}
