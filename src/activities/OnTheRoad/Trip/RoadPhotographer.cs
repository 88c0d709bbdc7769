using Toybox.Toys.People;

namespace Mobbi.OnTheRoad;

/// <summary>Photographer at a viewpoint, who takes photos of the travellers.</summary>
public sealed class RoadPhotographer : Photographer
{
    /// <summary>Attach points where travellers pose for a photo.</summary>
    public List<AttachPoint> seats = [];

    readonly List<RoadFig> figs = [];

    /// <summary>Lets a traveller pose for the photographer.</summary>
    public void RegisterSeats(RoadFig figure)
    {
        figs.Add(figure);
        figure.AddAttachPoints(seats);
    }

    /// <summary>Prevents all travellers from posing for the photographer.</summary>
    public void ResetSeats()
    {
        foreach (var figure in figs) figure.RemoveAttachPoints(seats);
        figs.Clear();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        leftArmLift = .5f;
        rightArmLift = .5f;
        windingSeconds = 1.5f;
        touchInput.IsDraggable = false;
        touchInput.IsLongPressable = false;
        OnPhoto += () => Sound.Play(SFX.default_camera_click, cameraTransform);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetSeats();
    }

    protected override void HandleHurriedTap() => Laugh();
}
