namespace Toybox.Toys.Practices;

/// <summary>Two figures that visit a doctor's practice together, such as a parent with a child, or a child with a pet.</summary>
/// <param name="Carer">Figure that accompanies the patient.</param>
/// <param name="Patient">Figure that is treated.</param>
public sealed record Family<TFigure>(TFigure Carer, TFigure Patient) where TFigure : WaitingFigure
{
    public bool IsLeaving { get; internal set; }

    /// <summary>Number of family members who have left the waiting room, from 0 to 2.</summary>
    public int NumFamilyOutScene { get; internal set; }

    public bool Contains(WaitingFigure figure) => figure == Carer || figure == Patient;
}
