using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Base class for tests of an activity with three sub-scenes, each with a landscape of its own, like the pages of a book. Each test starts
/// on the first page.
/// </summary>
public abstract class BookTestBase
{
    private protected readonly Page first = new(toyScale: 1);
    private protected readonly Page second = new(toyScale: .5f);

    /// <summary>Last page. It is also to the left of the first page, because the book wraps around.</summary>
    private protected readonly Page third = new(toyScale: 1);

    protected readonly PlaySession play;

    protected BookTestBase()
    {
        PlaySet.Register("Book", static () => new BookScene(), ("A", () => first), ("B", () => second), ("C", () => third));
        play = PlaySession.Open("Book").Wait(1);
    }

    protected void TapArrow(string arrow)
    {
        play.Tap(arrow);
        WaitForTransition();
    }

    protected void WaitForTransition() =>
        play.Wait(.1f).WaitUntil(static () => !TransitionSystem.Instance!.transitionInProgress).Wait(.1f);

    sealed class BookScene : ActivityScene
    {
        protected override void Build() { }
    }
}
