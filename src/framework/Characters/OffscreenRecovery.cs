namespace Mobbi;

/// <summary>
/// Calls back whoever a change of the window has left beside the picture: people and animals walk in, and what a finger has left lying
/// there hops. Those who have a seat, are on an errand or on their way are waited for.
/// </summary>
sealed class OffscreenRecovery : Component
{
    /// <summary>Whose middle is so far inside the picture is in it, and so far inside a thing lands.</summary>
    const float Edge = .25f, Landing = 1;

    /// <summary>
    /// Units by which somebody has moved who is on his way, and by which whoever is further out has left by himself, or the view has
    /// travelled on.
    /// </summary>
    const float Step = .05f, Gone = 2;

    const float HopTime = .5f, HopHeight = 1.5f;

    static readonly Wait pause = Wait.Seconds(.5f);

    // All that was in the picture until the window changed.
    readonly HashSet<Component> seen = [];

    // Those who were left outside: where that was, and where they were at the last look.
    readonly Dictionary<Component, (Vector3 Left, Vector3 Last)> outside = [];
    Coroutine? calling;

    // Where the camera stood when the first of all these were noted.
    float view;

    Vector3 Eye => Camera.Of(this).Rest.Position;

    protected override void OnCreated() => Screen.Resizing += Note;

    protected override void OnDestroyed() => Screen.Resizing -= Note;

    void Note()
    {
        ForgetIfTravelled();
        var (scene, eye) = (Object.Scene, Camera.Of(this));
        seen.UnionWith(scene.FindAll<IRepositionable>().Cast<Component>().Where(IsSeen));
        seen.UnionWith(scene.FindAll<ILooseItem>().Cast<Component>().Where(IsSeen));
        if (calling is not { IsRunning: true }) calling = Run(Call());

        // Whoever stands at the very edge would be left outside like anybody else.
        bool IsSeen(Component one) => eye.ClampToView(one.Transform.Position, 0) == one.Transform.Position;
    }

    IEnumerator<Wait> Call()
    {
        do
        {
            var last = Eye;
            yield return pause;
            ForgetIfTravelled();
            // Only when the camera has come to rest can it be seen who is outside.
            if (Vector3.Distance(last, Eye) > Edge) continue;
            foreach (var one in seen)
                if (one.IsActiveAndEnabled && !IsInPicture(one)) outside.TryAdd(one, (one.Transform.Position, one.Transform.Position));
            seen.Clear();
            foreach (var (one, (left, before)) in outside.ToArray())
            {
                // The view may have travelled on while another came in.
                ForgetIfTravelled();
                if (!outside.ContainsKey(one)) continue;
                if (!one.IsActiveAndEnabled || IsInPicture(one) || HowFarOut(one.Transform.Position) - HowFarOut(left) > Gone)
                {
                    outside.Remove(one);
                    continue;
                }
                var place = one.Transform.Position;
                outside[one] = (left, place);
                if (Vector3.Distance(before, place) > Step) continue;
                (one as IRepositionable)?.GetUp();
                if (one is IRepositionable { CanStepAside: true } figure)
                    yield return Wait.For(Run(FreeSpaceSearch.Find(figure, comesIn: true)));
                // What can walk does so, and what falls and rolls keeps to the picture by its own rules.
                else if (one is ILooseItem { IsDropped: true } && one.Get<IRepositionable>() is null && one.Get<PhysicsBody>() is null)
                    one.Transform.JumpTo(Camera.Of(this).ClampToView(place, Landing), HopHeight, HopTime);
            }
        }
        while (seen.Count + outside.Count > 0);
    }

    // Nobody runs after the view.
    void ForgetIfTravelled()
    {
        if (MathF.Abs(Eye.X - view) > Gone)
        {
            seen.Clear();
            outside.Clear();
        }
        if (seen.Count + outside.Count == 0) view = Eye.X;
    }

    float HowFarOut(Vector3 place) => MathF.Abs(Camera.Of(this).ClampToView(place, Edge).X - place.X);

    bool IsInPicture(Component one) => HowFarOut(one.Transform.Position) == 0;
}
