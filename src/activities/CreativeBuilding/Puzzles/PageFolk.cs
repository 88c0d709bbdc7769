namespace Mobbi.CreativeBuilding;

/// <summary>Those who live on a page. Carried off to the next one while it is turned, they come back as soon as their own lies open.</summary>
public sealed class PageFolk : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float Near = .1f;

    static readonly Wait pause = Wait.Seconds(1);

    public Transform view = null!;

    public List<Animal> folk = [];

    protected override void OnStarted() => Run(CallBack());

    IEnumerator<Wait> CallBack()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is { } eye && MathF.Abs(view.Position.X - Transform.Position.X) < Near)
                Sitters.CallBack(folk, eye, Screen.Width);
        }
    }
}
