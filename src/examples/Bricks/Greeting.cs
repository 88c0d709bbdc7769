using Mobbi;

namespace Toybox.Examples;

/// <summary>Lets the buttons of its menu wobble as soon as the scene is seen.</summary>
sealed class Greeting : Component
{
    protected override void OnStarted() => CallAfter(1, this.Get<WobbleController>()!.OnTransitionComplete);
}
