using static System.FormattableString;

namespace Mobbi.AnimalNurturing;

/// <summary>SVG drawing of a pet's facial expression, 100 by 100 units in size. There is one for each <see cref="Expression"/>.</summary>
/// <param name="Eye">SVG markup of the open left eye, relative to its centre.</param>
/// <param name="Mouth">SVG markup of the mouth and other details below the eyes.</param>
sealed record PetFace(string Eye, string Mouth)
{
    const string Ink = "#2b1a1d";
    const string MouthColour = "#93293a";
    const string Tongue = "#f58f9a";
    const string Tear = "#9fe0ff";
    const string Water = "#4aa8da";
    const string Blush = "#e8485a";
    const string Nausea = "#7fae2a";

    /// <summary>Horizontal distance of each eye from the centre of the face, in SVG units.</summary>
    const float EyeOffset = 24;

    static readonly PetFace happy = new(CreateRoundEye(width: 11, height: 13),
        CreateArea("M33 67 Q50 73 67 67 Q66 90 50 90 Q34 90 33 67Z", MouthColour, outlineWidth: 2.4f)
        + $"<ellipse cx='50' cy='85' rx='9' ry='4.4' fill='{Tongue}'/>")
    {
        BrowDrop = -4, CheekOpacity = .5f,
    };

    static readonly PetFace grumpy = new(CreateRoundEye(width: 10, height: 10), CreateLine("M43 80 Q50 73 57 80"))
    {
        BrowDrop = 5, BrowSlant = 6, CheekOpacity = .8f,
    };

    static readonly PetFace unimpressed = new(CreateRoundEye(width: 10, height: 12), CreateLine("M42 75 Q50 80 58 75"))
    {
        BrowDrop = -3, BrowSlant = -2, CheekOpacity = .3f,
    };

    static readonly PetFace crying = new(CreateEyeLine("M-10 4 Q0 -9 10 4"),
        CreateArea("M36 84 Q38 68 50 68 Q62 68 64 84 Q57 79 50 79 Q43 79 36 84Z", MouthColour, outlineWidth: 2.4f)
        + CreateTear(18, 58) + CreateTear(82, 58))
    {
        BrowDrop = -2, BrowSlant = -13, CheekOpacity = .5f,
    };

    static readonly PetFace nauseous = new(CreateHalfClosedEye(height: 0, slant: -5), CreateLine("M35 77 q5 -7 10 0 t10 0 t10 0"))
    {
        HasMirroredEyes = true, BrowSlant = -11, CheekColour = Nausea, CheekOpacity = .75f,
    };

    static readonly PetFace uncomfortable = new(CreateEyeLine("M-8 -7 L7 0 L-8 7"),
        CreateArea("M36 72 H64 Q67 76 64 81 H36 Q33 76 36 72Z", "#fff", outlineWidth: 2.8f)
        + $"<path d='M43 72V81M50 72V81M57 72V81' {CreateStroke(1.8f)}/>")
    {
        HasMirroredEyes = true, BrowDrop = 2, BrowSlant = -9, CheekOpacity = .7f,
    };

    static readonly PetFace sleeping = new(CreateEyeLine("M-10 -1 Q0 9 10 -1"),
        CreateArea("M45 76 A5 4.4 0 1 1 55 76 A5 4.4 0 1 1 45 76Z", MouthColour, outlineWidth: 2.4f))
    {
        BrowDrop = 4, BrowSlant = -3, CheekOpacity = .5f,
    };

    /// <summary>Whether the right eye is a mirror image of the left eye. If false, both eyes look the same.</summary>
    public bool HasMirroredEyes { get; init; }

    /// <summary>Amount by which the eyebrows are lowered, in SVG units.</summary>
    public float BrowDrop { get; init; }

    /// <summary>
    /// Slant of the eyebrows: height difference between the ends of each, in SVG units. If positive, the inner end is lower, as in an angry
    /// face.
    /// </summary>
    public float BrowSlant { get; init; }

    public string CheekColour { get; init; } = Blush;

    public float CheekOpacity { get; init; }

    public static PetFace Get(Expression expression) => expression switch
    {
        Expression.Happy => happy,
        Expression.Grumpy => grumpy,
        Expression.Unimpressed => unimpressed,
        Expression.Crying => crying,
        Expression.Nauseous => nauseous,
        Expression.Uncomfortable => uncomfortable,
        Expression.Sleeping => sleeping,
        _ => throw new ArgumentOutOfRangeException(nameof(expression)),
    };

    public string ToSvg(bool areEyesShut)
    {
        string leftEye = areEyesShut ? CreateEyeLine("M-10 0 Q0 8 10 0") : Eye;
        string rightEye = HasMirroredEyes ? $"<g transform='scale(-1 1)'>{leftEye}</g>" : leftEye;
        return CreateCheeks() + PlaceEye(-1, leftEye) + PlaceEye(1, rightEye) + CreateBrow(-1) + CreateBrow(1) + Mouth;
    }

    string CreateCheeks() => Invariant($"<g fill='{CheekColour}' opacity='{CheekOpacity}'>")
        + "<ellipse cx='11' cy='62' rx='9' ry='6.5'/><ellipse cx='89' cy='62' rx='9' ry='6.5'/></g>";

    /// <summary>Returns the SVG markup of an eye at its position in the face.</summary>
    /// <param name="side">Side of the face: 1 for right, -1 for left.</param>
    static string PlaceEye(int side, string eye) => Invariant($"<g transform='translate({50 + side * EyeOffset} 44)'>{eye}</g>");

    string CreateBrow(int side)
    {
        float x = 50 + side * EyeOffset;
        float y = 24 + BrowDrop;
        float outerX = x + side * 9;
        float innerX = x - side * 9;
        string path = Invariant($"M{innerX} {y + BrowSlant / 2} Q{x} {y - 4} {outerX} {y - BrowSlant / 2}");
        return $"<path d='{path}' {CreateStroke(4.2f)}/>";
    }

    static string CreateRoundEye(float width, float height) =>
        Invariant($"<ellipse rx='{width}' ry='{height}' fill='{Ink}'/>")
        + Invariant($"<circle cx='-3' cy='{-height * .4f}' r='{width * .36f}' fill='#fff'/>")
        + Invariant($"<circle cx='3.4' cy='{height * .42f}' r='{width * .18f}' fill='#fff'/>");

    /// <summary>Returns the SVG markup of an eye that is half closed by a heavy, slanting lid.</summary>
    static string CreateHalfClosedEye(float height, float slant)
    {
        float left = height - slant / 2;
        float right = height + slant / 2;
        return Invariant($"<path d='M-10 {left} L10 {right} C12 9 7 13 0 13 C-7 13 -12 9 -10 {left}Z' fill='{Ink}'/>")
            + Invariant($"<path d='M-12 {height - slant * .6f} L12 {height + slant * .6f}' {CreateStroke(5)}/>")
            + Invariant($"<circle cx='-3' cy='{height + 5}' r='2.6' fill='#fff'/>");
    }

    static string CreateEyeLine(string path) => $"<path d='{path}' {CreateStroke(5)}/>";

    static string CreateTear(float x, float y) =>
        Invariant($"<path transform='translate({x} {y})' d='M0 -8 Q8 4 5 10 Q0 16 -5 10 Q-8 4 0 -8Z' ")
        + $"fill='{Tear}' stroke='{Water}' stroke-width='1.6'/>";

    static string CreateLine(string path) => $"<path d='{path}' {CreateStroke(4.6f)}/>";

    static string CreateArea(string path, string fill, float outlineWidth) =>
        Invariant($"<path d='{path}' fill='{fill}' stroke='{Ink}' stroke-width='{outlineWidth}' stroke-linejoin='round'/>");

    /// <summary>Returns the SVG attributes of a stroke with round caps and joins.</summary>
    static string CreateStroke(float width) =>
        Invariant($"fill='none' stroke='{Ink}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'");
}
