namespace Mobbi.NumberTrain;

/// <summary>Slides a panel up out of the picture, or back, as the camera comes to a station or leaves it.</summary>
public class TransitionMenuHider : Component
{
    public enum Logic { HideAtStation = 0, AppearAtStation = 1 }

    public Logic logic = Logic.AppearAtStation;

    public TrainStation targtStation = null!;

    public UiRect menuRect = null!;

    /// <summary>Nearer than this the camera is at the station.</summary>
    public float radius = 1.5f;

    /// <summary>Seconds, and units of the panel.⧉2</summary>
    public float smoothTime = .2f;
    public float hideAmount = 240;

    float currentT = 1;
    float velocity;

    protected override void OnLateUpdate()
    {
        bool isThere = MathF.Abs(Camera.For(targtStation).Transform.Position.X - targtStation.Transform.Position.X) < radius;
        currentT = Smooth.Damp(currentT, isThere == (logic == Logic.AppearAtStation) ? 0 : 1, ref velocity, smoothTime);
        menuRect.AnchoredPosition = new(0, hideAmount * currentT);
    }
}
