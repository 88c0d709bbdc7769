namespace Mobbi.CreativeBuilding;

/// <summary>Page of a pop-up book. Its scenery rises when the camera approaches, and folds away when the camera leaves.</summary>
public sealed class PopUp : Component
{
    /// <summary>Horizontal distance from the camera within which the page opens, in units.</summary>
    const float OpeningDistance = 8.5f;

    const float RiseSeconds = .55f;
    const float FoldSeconds = .2f;

    /// <summary>Delay between the first and the last object that rises when the page opens, in seconds.</summary>
    const float StaggerSeconds = .5f;

    /// <summary>
    /// Creates the scenery when the page is first opened. Returns the hinges: transforms on the ground around which the objects fold up.
    /// </summary>
    public Func<List<Transform>>? createHinges;

    /// <summary>Camera rig, which moves the camera from page to page of the pop-up book.</summary>
    public Transform cameraRig = null!;

    /// <summary>Raised before the page of the pop-up book folds away.</summary>
    public event Action? Closing;

    List<Transform>? hinges;
    bool isOpen;

    bool IsNear => MathF.Abs(cameraRig.Position.X - Transform.Position.X) < OpeningDistance;

    protected override void OnStarted()
    {
        if (IsNear) Open(riseSeconds: 0, staggerSeconds: 0);
    }

    /// <summary>Opens the page by raising its scenery, which is created the first time.</summary>
    /// <param name="riseSeconds">Time that each object takes to rise, in seconds.</param>
    /// <param name="staggerSeconds">Delay between the first and the last object, in seconds.</param>
    void Open(float riseSeconds, float staggerSeconds)
    {
        isOpen = true;
        hinges ??= CreateFoldedScenery();
        Sound.Play("book_page_turn", Transform);
        for (int i = 0; i < hinges.Count; i++)
            RunCoroutine(Turn(hinges[i], opens: true, riseSeconds, delay: staggerSeconds * i / hinges.Count));
    }

    List<Transform> CreateFoldedScenery()
    {
        var scenery = createHinges!();
        foreach (var hinge in scenery) SetRaised(hinge, 0);
        return scenery;
    }

    /// <summary>
    /// Coroutine that raises or folds a single object of the page. Ends early if the page opens or closes in the meantime.
    /// </summary>
    /// <param name="hinge">Transform on the ground around which the object rotates.</param>
    IEnumerator<Wait> Turn(Transform hinge, bool opens, float seconds, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (opens != isOpen) yield break;
        hinge.Object.IsActive = true;
        yield return Over(seconds, progress => SetRaised(hinge, opens ? Easing.Back.Out(progress) : 1 - progress),
            asLongAs: () => opens == isOpen);
        if (opens != isOpen) yield break;
        hinge.Object.IsActive = opens;
    }

    /// <summary>Sets how far an object of the page is raised.</summary>
    /// <param name="fraction">0 if the object lies on its back, 1 if it stands upright.</param>
    /// <param name="hinge">Transform on the ground around which the object rotates.</param>
    static void SetRaised(Transform hinge, float fraction)
    {
        const float LyingAngle = 80, MinScale = .01f;
        hinge.LocalEulerAngles = new(LyingAngle * (1 - fraction), 0, 0);
        hinge.LocalScale = new(MathF.Max(fraction, MinScale));
    }

    protected override void OnUpdate()
    {
        if (IsNear == isOpen) return;
        if (isOpen) Close();
        else Open(RiseSeconds, StaggerSeconds);
    }

    void Close()
    {
        isOpen = false;
        // Raise all objects completely first. A character that is attached to a partly raised object would become too large when the
        // object rises.
        foreach (var hinge in hinges!) SetRaised(hinge, 1);
        Closing?.Invoke();
        foreach (var hinge in hinges) RunCoroutine(Turn(hinge, opens: false, FoldSeconds, delay: 0));
    }
}
