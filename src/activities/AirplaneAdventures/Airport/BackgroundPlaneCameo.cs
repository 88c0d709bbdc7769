namespace Mobbi.AirplaneAdventures;

/// <summary>Distant plane that repeatedly fades in and climbs off the screen, alternately to the left and to the right.</summary>
public sealed class BackgroundPlaneCameo : Component
{
    const float screenTop = 7;
    const float FadeSeconds = 3;

    public TransitionData transitionData = null!;

    /// <summary>Root of the moving plane, which flies along its forward direction. The forward direction must point upwards.</summary>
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
