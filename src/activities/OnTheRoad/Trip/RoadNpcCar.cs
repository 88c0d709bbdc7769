namespace Mobbi.OnTheRoad;

/// <summary>Other car on the road, which overtakes the family's car from time to time.</summary>
public sealed class RoadNpcCar : ScreenCrosser2022
{
    /// <summary>Time that the car takes to drive off-screen after a collision, in seconds.</summary>
    const float LeavingTime = 2;

    /// <summary>Distance past the screen edge at which the car is completely hidden, in units.</summary>
    const float OffscreenMargin = 4;

    Coroutine? leaving;

    /// <summary>
    /// Whether the car is currently prevented from crossing the screen. Set by the handlers of <see cref="OnShouldCrossScreen"/>.
    /// </summary>
    public bool DoNotCross { get; set; }

    /// <summary>Whether the car can appear on the road during the current trip.</summary>
    public bool IsInPlay { get; private set; } = true;

    /// <summary>Raised before the car crosses the screen. Handlers can prevent the crossing with <see cref="DoNotCross"/>.</summary>
    public event Action<RoadNpcCar>? OnShouldCrossScreen;

    /// <summary>Sets whether the car can appear on the road. If not, it disappears immediately.</summary>
    public void Enable(bool isInPlay)
    {
        IsInPlay = isInPlay;
        if (!isInPlay) Object.IsActive = false;
    }

    /// <summary>Makes the car drive off-screen. It does not reappear until it is enabled again.</summary>
    /// <param name="toTheLeft">True to leave to the left, because another car blocks the road ahead. False to leave to the right.</param>
    /// <param name="onGone">Called when the car is off-screen.</param>
    public void LeaveScreen(Action? onGone = null, bool toTheLeft = false)
    {
        if (!Object.IsActive)
        {
            Finish();
            return;
        }
        StopCoroutines();
        var camera = Camera.GetCameraOf(this);
        var start = Transform.Position;
        var end = toTheLeft ? camera.GetLeftEdge(start, OffscreenMargin) : camera.GetRightEdge(start, OffscreenMargin);
        Over(ref leaving, LeavingTime, progress => Transform.Position = Vector3.Lerp(start, end, progress), Finish);

        void Finish()
        {
            Enable(isInPlay: false);
            onGone?.Invoke();
        }
    }

    protected override bool ShouldCrossScreen()
    {
        OnShouldCrossScreen?.Invoke(this);
        return !DoNotCross && IsInPlay && base.ShouldCrossScreen();
    }
}
