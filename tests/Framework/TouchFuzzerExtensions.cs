namespace Toybox.Framework.Tests;

static class TouchFuzzerExtensions
{
    /// <summary>Monkey test: touches the screen at random for a number of seconds, and then lifts all fingers.</summary>
    public static PlaySession TouchRandomly(this PlaySession play, TouchFuzzer fuzzer, float seconds)
    {
        Pointers.Simulator = fuzzer;
        play.Wait(seconds);
        Pointers.Simulator = null;
        // The fuzzer may have removed the focus from the app during a drag.
        Pointers.CancelAll();
        World.SetFocus(true);
        return play;
    }
}
