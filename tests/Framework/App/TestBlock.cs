namespace Toybox.Framework.Tests;

/// <summary>Test component that counts taps. Can also run an action in its next update, so that it counts as code of the scene.</summary>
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
