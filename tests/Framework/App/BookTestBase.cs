using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of an activity whose sub-scenes have separate landscapes, like the pages of a book.</summary>
public abstract class BookTestBase
{
    protected sealed class BookScene : ActivityScene
    {
        protected override void Build() { }
    }

    protected PlaySession play = null!;

    private protected (Page, Page, Page) Open()
    {
        Page[] pages = [new(1), new(.5f), new(1)];
        PlaySet.Register("Book", static () => new BookScene(), ("A", () => pages[0]), ("B", () => pages[1]), ("C", () => pages[2]));
        play = PlaySession.Open("Book").Wait(1);
        return (pages[0], pages[1], pages[2]);
    }

    protected void TapArrow(string arrow)
    {
        play.Tap(arrow);
        WaitForTransition();
    }

    protected void WaitForTransition() =>
        play.Wait(.1f).WaitUntil(static () => !TransitionSystem.Instance!.transitionInProgress).Wait(.1f);
}
