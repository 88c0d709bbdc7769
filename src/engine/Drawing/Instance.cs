using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Where one copy of a mesh stands, its colour and how opaque it is: 64 bytes, sent as they are.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly struct Instance
{
    readonly Matrix4x4 packed;

    // The fourth column of a placement is always 0, 0, 0, 1: room for the rest.
    Instance(Matrix4x4 place, Vector3 colour, float opacity) =>
        packed = place with { M14 = colour.X, M24 = colour.Y, M34 = colour.Z, M44 = opacity };

    public Instance(Matrix4x4 place, Colour colour, float opacity = 1) : this(place, colour.Light, opacity) { }

    /// <summary>Shows one cell of a sheet in place of a colour.</summary>
    public static Instance Of(Matrix4x4 place, Sheet sheet, int cell) =>
        new(place, new Vector3(cell % sheet.Columns / (float)sheet.Columns, cell / sheet.Columns / (float)sheet.Rows, 0), 1);
}
