using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Test double for the scene state, which tests can set. Records the calls that reset or cancel the idle timer.</summary>
public sealed class FakeSceneState : Component, IActiveSceneCheck, ITimeOutController
{
    readonly List<string> events = [];

    public bool IsActiveScene { get; set; } = true;

    public string TakeEvents() => events.JoinAndClear();

    public void ResetTimeout() => events.Add("reset");

    public void CancelTimeout() => events.Add("cancel");
}
