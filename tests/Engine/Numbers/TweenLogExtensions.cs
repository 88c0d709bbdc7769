namespace Toybox.Engine.Tests;

static class TweenLogExtensions
{
    /// <summary>Adds "started", "done" or "killed" to a list when the tween starts, completes or is killed.</summary>
    public static Tweener LogTo(this Tweener tween, List<string> events) =>
        tween.WhenStarted(() => events.Add("started")).WhenDone(() => events.Add("done")).WhenEnded(() => events.Add("killed"));
}
