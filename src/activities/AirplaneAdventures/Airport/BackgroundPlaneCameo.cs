namespace Mobbi.AirplaneAdventures;

/// <summary>Distant background plane that repeatedly fades in and climbs off-screen, alternating between left and right.</summary>
public sealed class BackgroundPlaneCameo : Component
{
    const float screenTop = 7;
    const float FadeSeconds = 3;

    public TransitionData transitionData = null!;

    /// <summary>Root transform of the background plane, which flies along its forward axis. The axis must point upwards.</summary>
    public Transform planeGroup = null!;

    public SpriteRenderer planeRenderer = null!;
    public float centerXPosition;
    public float spawnYPosition;
    public float zDepthPosition;

    protected override void OnStarted() => RunCoroutine(PlaneAppearance());

    IEnumerator<Wait> PlaneAppearance()
    {
        while (true)
        {
            planeRenderer.IsEnabled = false;
            while (!transitionData.IsActiveScene) yield return Wait.NextFrame;
            yield return Wait.Seconds(GameRandom.Range(6, 8f));
            float speed = GameRandom.Range(.2f, .4f);
            AppearFacingOtherWay();
            for (float time = 0; planeRenderer.Transform.Position.Y < screenTop; time += Time.Delta)
            {
                planeGroup.Position += planeGroup.Forward * (speed * Time.Delta);
                planeRenderer.Colour = planeRenderer.Colour.WithAlpha(MathF.Min(time / FadeSeconds, 1));
                yield return Wait.NextFrame;
            }
        }
    }

    void AppearFacingOtherWay()
    {
        const float MaxSideOffset = 3.5f;
        const float MaxScaleChange = .4f;
        planeRenderer.IsEnabled = true;
        planeGroup.Position =
            new(centerXPosition + GameRandom.Range(-MaxSideOffset, MaxSideOffset), spawnYPosition, zDepthPosition);
        planeGroup.RotateInWorld(y: 180);
        planeGroup.LocalScale = new(1 + GameRandom.Range(-MaxScaleChange, MaxScaleChange));
    }
}
