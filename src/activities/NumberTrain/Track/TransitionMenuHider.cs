namespace Mobbi.NumberTrain;

/// <summary>Slides a panel off the top of the screen and back, depending on whether the camera is at a given station.</summary>
public class TransitionMenuHider : Component
{
    public enum Logic
    {
        /// <summary>Hides the panel while the camera is at the station.</summary>
        HideAtStation = 0,

        /// <summary>Shows the panel only while the camera is at the station.</summary>
        AppearAtStation = 1,
    }

    public Logic logic = Logic.AppearAtStation;

    public TrainStation targtStation = null!;

    public UiRect menuRect = null!;

    /// <summary>Maximum distance from the station at which the camera counts as being there, in units.</summary>
    public float radius = 1.5f;

    /// <summary>Smoothing time of the panel's movement, in seconds.</summary>
    public float smoothTime = .2f;

    /// <summary>Upward offset of the panel while it is hidden, in canvas units.</summary>
    public float hideAmount = 240;

    // Progress of the panel's movement, from 0 for visible to 1 for hidden.
    float currentT = 1;
    float velocity;

    protected override void OnLateUpdate()
    {
        float distance = MathF.Abs(Camera.GetCameraOf(targtStation).Transform.Position.X - targtStation.Transform.Position.X);
        bool isAtStation = distance < radius;
        bool isVisible = isAtStation == (logic == Logic.AppearAtStation);
        currentT = Smooth.Damp(currentT, isVisible ? 0 : 1, ref velocity, smoothTime);
        menuRect.AnchoredPosition = new(0, hideAmount * currentT);
    }
}
