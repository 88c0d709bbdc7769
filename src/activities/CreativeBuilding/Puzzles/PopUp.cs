namespace Mobbi.CreativeBuilding;

/// <summary>A page of a pop-up book: what stands on it rises when the view comes near, and folds away when it leaves.</summary>
public sealed class PopUp : Component
{
    /// <summary>Units to the side at which the page is opened.</summary>
    const float OpeningDistance = 8.5f;

    /// <summary>Seconds for one thing to rise and to fold, and from the first to the last one.⧉3</summary>
    const float RiseSeconds = .55f;
    const float FoldSeconds = .2f;
    const float StaggerSeconds = .5f;

    /// <summary>Puts up all that stands on the page, each thing hinged where it touches the ground.</summary>
    public Func<List<Transform>>? build;

    public Transform view = null!;

    /// <summary>Raised before it folds away.</summary>
    public event Action? Closing;

    List<Transform>? things;
    bool isOpen;

    protected override void OnStarted()
    {
        if (IsNear) Turn(true, atOnce: true);
    }

    protected override void OnUpdate()
    {
        if (IsNear != isOpen) Turn(!isOpen, atOnce: false);
    }

    bool IsNear => MathF.Abs(view.Position.X - Transform.Position.X) < OpeningDistance;

    void Turn(bool opens, bool atOnce)
    {
        isOpen = opens;
        things ??= build!();
        if (opens) Sound.Play("book_page_turn", Transform);
        else
        {
            // Whoever goes along with something that has only begun to rise would be a giant when it does.
            foreach (var target in things) SetRaised(target, 1);
            Closing?.Invoke();
        }
        for (int i = 0; i < things.Count; i++)
            Run(Turn(things[i], opens, atOnce ? 0 : opens ? RiseSeconds : FoldSeconds, atOnce
                || !opens ? 0 : StaggerSeconds * i / things.Count));
    }

    IEnumerator<Wait> Turn(Transform target, bool opens, float seconds, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (opens != isOpen) yield break;
        target.Object.IsActive = true;
        yield return Over(seconds, progress => SetRaised(target, opens ? Easing.Back.Out(progress) : 1 - progress),
            asLongAs: () => opens == isOpen);
        if (opens != isOpen) yield break;
        target.Object.IsActive = opens;
    }

    // From lying on its back.
    static void SetRaised(Transform target, float progress)
    {
        target.LocalAngles = new(80 * (1 - progress), 0, 0);
        target.LocalScale = new(MathF.Max(progress, .01f));
    }
}
