namespace Mobbi.SpaceExplorers.Tests;

/// <summary>
/// Base class for automated playthroughs of shuttle scenes. The scene may end at any time, because the shuttle leaves on its own.
/// </summary>
abstract class ShuttlePlaythrough(string scene) : Playthrough(scene)
{
    /// <summary>Waits until a condition is true, or until the shuttle has left the scene.</summary>
    protected void WaitInSceneUntil(string outcome, Func<bool> condition) => WaitUntil(outcome, () => !IsInScene || condition());

    /// <summary>Repeats an attempt until a condition is true, or until the shuttle has left the scene.</summary>
    protected void RepeatInSceneUntil(string outcome, Func<bool> condition, Action attempt) =>
        RepeatUntil(outcome, () => !IsInScene || condition(), attempt);

    /// <summary>Takes a screenshot after a delay in seconds, unless the shuttle has already left the scene.</summary>
    protected void TakeScreenshotAfter(float seconds, string caption)
    {
        if (IsInScene) Wait(seconds);
        if (IsInScene) TakeScreenshot(caption);
    }
}
