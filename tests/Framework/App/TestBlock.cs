namespace Toybox.Framework.Tests;

/// <summary>Test component that runs an action in its next update, in the context of its scene, and counts clicks.</summary>
sealed class TestBlock : Component, IPointerClick
{
    public Action? action;
    public int taps;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => taps++;

    protected override void OnUpdate()
    {
        action?.Invoke();
        action = null;
    }
}
