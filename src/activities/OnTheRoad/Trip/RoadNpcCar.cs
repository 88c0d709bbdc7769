namespace Mobbi.OnTheRoad;

/// <summary>Component for another car on the road, which overtakes the family's car from time to time.</summary>
public sealed class RoadNpcCar : ScreenCrosser2022
{
    /// <summary>Time that the car takes to leave the screen after a collision, in seconds.</summary>
    const float LeavingTime = 2;

    /// <summary>Distance beyond the edge of the screen at which the car is completely hidden, in units.</summary>
    const float OffscreenMargin = 4;

    Coroutine? leaving;

    /// <summary>Whether the car must not cross the screen now. Set by the handlers of <see cref="OnShouldCrossScreen"/>.</summary>
    public bool DoNotCross { get; set; }

    /// <summary>Whether the car can appear on the road during the current trip.</summary>
    public bool IsInPlay { get; private set; } = true;

    /// <summary>Raised before the car crosses the screen. Handlers can prevent this with <see cref="DoNotCross"/>.</summary>
    public event Action<RoadNpcCar>? OnShouldCrossScreen;

    /// <summary>Sets whether the car can appear on the road. A disabled car disappears immediately.</summary>
    public void Enable(bool isInPlay)
    {
        IsInPlay = isInPlay;
        if (!isInPlay) Object.IsActive = false;
    }

    /// <summary>Makes the car leave the screen. It does not reappear until it is enabled again.</summary>
    /// <param name="toTheLeft">Whether the car leaves to the left, because another car blocks the road ahead. Otherwise, it leaves to the
    /// right.</param>
    /// <param name="onGone">Called when the car is off the screen.</param>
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
