namespace Mobbi;

/// <summary>
/// Calls back whoever a change of the window has left beside the picture: people and animals walk in, and what a finger has left lying
/// there hops. Those who have a seat, are on an errand or on their way are waited for.
/// </summary>
sealed class OffscreenRecovery : Component
{
    /// <summary>Whose middle is so far inside the picture is in it, and so far inside a thing lands.⧉2</summary>
    const float ScreenMargin = .25f;
    const float Landing = 1;

    /// <summary>
    /// Units by which somebody has moved who is on his way, and by which whoever is further out has left by himself, or the view has
    /// travelled on.
    /// ⧉2</summary>
    const float Step = .05f;
    const float GoneDistance = 2;

    const float HopTime = .5f;
    const float HopHeight = 1.5f;

    static readonly Wait pause = Wait.Seconds(.5f);

    // All that was in the picture until the window changed.
    readonly HashSet<Component> seen = [];

    // Those who were left outside: where that was, and where they were at the last look.
    readonly Dictionary<Component, (Vector3 Left, Vector3 Last)> outside = [];
    Coroutine? calling;

    // Where the camera stood when the first of all these were noted.
    float view;

    Vector3 CameraPosition => Camera.For(this).Rest.Position;

    protected override void OnCreated() => Screen.Resizing += RecordPositions;

    protected override void OnDestroyed() => Screen.Resizing -= RecordPositions;

    void RecordPositions()
    {
        ForgetIfTravelled();
        var scene = Object.Scene;
        var camera = Camera.For(this);
        seen.UnionWith(scene.FindAll<IRepositionable>().Cast<Component>().Where(IsSeen));
        seen.UnionWith(scene.FindAll<ILooseItem>().Cast<Component>().Where(IsSeen));
        if (calling is not { IsRunning: true }) calling = Run(ReturnAll());

        // Whoever stands at the very edge would be left outside like anybody else.
        bool IsSeen(Component component) => camera.ClampToView(component.Transform.Position, 0) == component.Transform.Position;
    }

    IEnumerator<Wait> ReturnAll()
    {
        do
        {
            var last = CameraPosition;
            yield return pause;
            ForgetIfTravelled();
            // Only when the camera has come to rest can it be seen who is outside.
            if (Vector3.Distance(last, CameraPosition) > ScreenMargin) continue;
            foreach (var component in seen)
                if (component.IsActiveAndEnabled && !IsOnScreen(component)) outside.TryAdd(component,
                    (component.Transform.Position, component.Transform.Position));
            seen.Clear();
            foreach (var (component, (left, previous)) in outside.ToArray())
            {
                // The view may have travelled on while another came in.
                ForgetIfTravelled();
                if (!outside.ContainsKey(component)) continue;
                if (!component.IsActiveAndEnabled || IsOnScreen(component)
                    || DistanceOffscreen(component.Transform.Position) - DistanceOffscreen(left) > GoneDistance)
                {
                    outside.Remove(component);
                    continue;
                }
                var position = component.Transform.Position;
                outside[component] = (left, position);
                if (Vector3.Distance(previous, position) > Step) continue;
                (component as IRepositionable)?.GetUp();
                if (component is IRepositionable { CanStepAside: true } figure)
                    yield return Wait.For(Run(FreeSpaceSearch.Find(figure, comesIn: true)));
                // What can walk does so, and what falls and rolls keeps to the picture by its own rules.
                else if (component is ILooseItem { IsDropped: true } && component.Get<IRepositionable>() is null
                    && component.Get<PhysicsBody>() is null)
                    component.Transform.JumpTo(Camera.For(this).ClampToView(position, Landing), HopHeight, HopTime);
            }
        }
        while (seen.Count + outside.Count > 0);
    }

    // Nobody runs after the view.
    void ForgetIfTravelled()
    {
        if (MathF.Abs(CameraPosition.X - view) > GoneDistance)
        {
            seen.Clear();
            outside.Clear();
        }
        if (seen.Count + outside.Count == 0) view = CameraPosition.X;
    }

    float DistanceOffscreen(Vector3 position) => MathF.Abs(Camera.For(this).ClampToView(position, ScreenMargin).X - position.X);

    bool IsOnScreen(Component component) => DistanceOffscreen(component.Transform.Position) == 0;
}
