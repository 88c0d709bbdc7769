using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Fixed toy in a playroom that a figure can play on, such as a ride.</summary>
public interface IPlaything
{
    bool IsAvailable { get; }

    /// <summary>Attach point for the figure that plays on the toy.</summary>
    AttachPoint AttachPoint { get; }

    void Play(WaitingFigure figure);
}
