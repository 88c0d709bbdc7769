namespace Toybox.Toys.Practices;

/// <summary>Two who came together, such as a parent and a child, or a child and a pet.</summary>
/// <param name="Charge">Who is to be treated.</param>
public sealed record Family<TFigure>(TFigure Keeper, TFigure Charge) where TFigure : WaitingFigure
{
    public bool IsLeaving { get; internal set; }

    /// <summary>How many of the two have reached the exit.</summary>
    public int NumFamilyOutScene { get; internal set; }

    public bool Contains(WaitingFigure figure) => figure == Keeper || figure == Charge;
}
