namespace Toybox;

/// <summary>A coroutine: a sequence of steps spread over time, and the handle to stop it by.</summary>
public sealed class Coroutine : IAsyncOperation
{
    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    List<Coroutine>? followers;
    Wait wait;
    double since, sinceUnscaled;
    bool isStepping;

    internal Coroutine(Component owner, IEnumerator<Wait> steps) => (this.owner, this.steps) = (owner, steps);

    /// <summary>How many run in the whole world.</summary>
    public static int Count => Coroutines.Count;

    public bool IsRunning { get; private set; } = true;

    /// <summary>Ended by itself; a stopped routine is never done.</summary>
    public bool IsDone { get; private set; }

    internal long WaitsSince { get; private set; }

    internal bool WaitsForFrameEnd => wait.What == Wait.Kind.FrameEnd;

    /// <summary>
    /// It makes no further step, not even when it stops itself. Those that wait for it stop too, and so do its own steps and movements that
    /// it waits for.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning) return;
        End(done: false);
        if (!isStepping) Leave();
    }

    internal bool IsDue
    {
        get
        {
            using var scope = Scenes.Within(owner.Object.Scene);
            return WaitsSince < Time.Frame && wait.IsOver(since, sinceUnscaled);
        }
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Step()
    {
        using var scope = Scenes.Within(owner.Object.Scene);
        while (IsRunning)
        {
            bool goesOn;
            isStepping = true;
            try { goesOn = steps.MoveNext(); }
            catch (Exception error)
            {
                Log.Exception(error, owner);
                goesOn = false;
            }
            isStepping = false;
            if (!IsRunning)
            {
                // It has stopped itself.
                if (goesOn) wait = steps.Current;
                Leave();
                return;
            }
            if (!goesOn)
            {
                End(done: true);
                return;
            }
            wait = steps.Current;
            (since, sinceUnscaled, WaitsSince) = (Time.Now, Time.UnscaledNow, Time.Frame);
            if (wait.What == Wait.Kind.Steps)
            {
                wait = Coroutines.Start(owner, wait.Steps);
                if (!IsRunning) wait.Abandon();
            }
            if (wait.What is not (Wait.Kind.Routine or Wait.Kind.OwnRoutine)) return;
            var inner = wait.Inner;
            if (inner.IsDone) continue;
            if (inner.IsRunning) (inner.followers ??= []).Add(this);
            else Stop();
            return;
        }
    }

    void Leave()
    {
        wait.Abandon();
        steps.Dispose();
    }

    void End(bool done)
    {
        (IsRunning, IsDone) = (false, done);
        owner.OwnCoroutines?.Remove(this);
        if (followers is null) return;
        foreach (var follower in followers)
            if (done) follower.Step();
            else follower.Stop();
        followers = null;
    }
}
