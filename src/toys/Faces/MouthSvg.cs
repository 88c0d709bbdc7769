using static Toybox.Toys.Faces.FaceShapes;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of mouths for printed faces. The parameters are half the width of the mouth, and its depth or height.</summary>
static class MouthSvg
{
    const int MouthY = 67;
    const int FrownY = 76;
    const string MouthColour = "#8c2433";
    const string TongueColour = "#f58a93";

    public static string SmilingMouth(float halfWidth, float depth) =>
        BentMouth(halfWidth, MouthY, MouthY + depth * 2);

    public static string FrowningMouth(float halfWidth, float depth) =>
        BentMouth(halfWidth, FrownY, FrownY - depth * 2);

    public static string WavyMouth(float halfWidth)
    {
        float waveLength = halfWidth * 2 / 3;
        return InkLine(FormatInvariant($"M{CentreX - halfWidth} 71 q{halfWidth / 3} -6 {waveLength} 0 t{waveLength} 0 t{waveLength} 0"));
    }

    public static string GrinningMouth(float halfWidth, float depth) => FilledPath(OpenMouth(halfWidth, 65, depth), White, outline: 3);

    public static string OvalMouth(float x, float y, float radiusX, float radiusY) =>
        Ellipse(x, y, radiusX, radiusY, MouthColour, outline: 2.8f);

    public static string LaughingMouth(float halfWidth, float depth)
    {
        const float Top = 63.5f, TeethY = Top + 1.5f;
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        float teethLength = depth * .16f;
        float teethCorner = TeethY + teethLength;
        float teethMiddle = TeethY + 3 + teethLength;
        string mouth = OpenMouth(halfWidth, Top, depth);
        string teeth = FormatInvariant($"M{left} 60 H{right} V{teethCorner} Q{CentreX} {teethMiddle} {left} {teethCorner}Z");
        string tongue = Ellipse(CentreX, TeethY + depth, halfWidth * .62f, depth * .42f, TongueColour);
        return FilledPath(mouth, MouthColour)
            + ClipTo(FormatInvariant($"<path d='{mouth}'/>"), tongue + FilledPath(teeth, White))
            + FilledPath(mouth, "none", outline: 2.6f);
    }

    /// <summary>Returns a round, open mouth with upper teeth.</summary>
    public static string ShoutingMouth(float halfWidth, float height)
    {
        string upperTeeth = Rectangle(CentreX - halfWidth, 74 - height, halfWidth * 2, height * .42f, cornerRadius: 3, White);
        return RoundMouth(halfWidth, height, upperTeeth);
    }

    /// <summary>Returns a round, open mouth without teeth.</summary>
    public static string SingingMouth(float halfWidth, float height) => RoundMouth(halfWidth, height, teeth: "");

    static string RoundMouth(float halfWidth, float height, string teeth)
    {
        const int CentreY = 76;
        string tongue = Ellipse(CentreX, CentreY + 2 + height, halfWidth * .8f, height * .6f, TongueColour);
        return Ellipse(CentreX, CentreY, halfWidth, height, MouthColour)
            + ClipTo(Ellipse(CentreX, CentreY, halfWidth, height, Ink), tongue + teeth)
            + Ellipse(CentreX, CentreY, halfWidth, height, "none", outline: 2.8f);
    }

    public static string GrittedTeeth(float halfWidth, float height)
    {
        const int CentreY = 72;
        string middleGap = FormatInvariant($"M{CentreX + 2 - halfWidth} {CentreY} H{CentreX - 2 + halfWidth} ");
        string gaps = middleGap + VerticalGap(CentreX - halfWidth * .35f) + VerticalGap(CentreX + halfWidth * .35f);
        return Rectangle(CentreX - halfWidth, CentreY - height, halfWidth * 2, height * 2, height * .8f, White, outline: 3)
            + InkLine(gaps, width: 1.8f);

        string VerticalGap(float x) => FormatInvariant($"M{x} {CentreY + 1 - height} V{CentreY - 1 + height}");
    }

    public static string TongueTip(float x, float y) =>
        FilledPath(FormatInvariant($"M{x - 5} {y - 1} q1 10 7 8 q5 -2 2 -10Z"), TongueColour, outline: 2);

    public static string TongueOut() =>
        FilledPath("M42 74 L58 74 L57.5 82 Q57 90 50 90 Q43 90 42.5 82Z", TongueColour, outline: 2.6f) + InkLine("M50 77 V83", width: 1.8f);

    public static string LickingTongue() => FilledPath("M55 66 Q66 57 70 64 Q72 71 62 72Z", TongueColour, outline: 2.4f);

    // Draws a mouth as a single curved line. The control point of the curve is at the height controlY.
    static string BentMouth(float halfWidth, float cornerY, float controlY)
    {
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        return InkLine(FormatInvariant($"M{left} {cornerY} Q{CentreX} {controlY} {right} {cornerY}"));
    }

    static string OpenMouth(float halfWidth, float top, float depth)
    {
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        float bottom = top + depth;
        string upperLip = FormatInvariant($"M{left} {top} Q{CentreX} {top + 3.5f} {right} {top}");
        string lowerLip = FormatInvariant($" Q{right} {bottom} {CentreX} {bottom} Q{left} {bottom} {left} {top}Z");
        return upperLip + lowerLip;
    }

    /// <summary>Returns a drawing clipped to a shape.</summary>
    static string ClipTo(string shape, string drawing)
    {
        string id = GetId(shape);
        return $"<clipPath id='{id}'>{shape}</clipPath><g clip-path='url(#{id})'>{drawing}</g>";
    }

    // Returns an SVG identifier for a shape. It is a stable hash: equal shapes have the same identifier in each run of the program.
    static string GetId(string shape) => "c" + shape.Aggregate(7u, static (sum, letter) => sum * 31 + letter);
}
