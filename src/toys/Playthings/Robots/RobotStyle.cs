namespace Toybox.Toys.Playthings;

/// <summary>Style of a toy robot's parts. Parts of different styles can be combined.</summary>
enum RobotStyle
{
    /// <summary>Angular head with two eyes, claws and boots.</summary>
    Walker,

    /// <summary>Round head with two eyes, hands and tracks.</summary>
    Crawler,

    /// <summary>Angular head with one eye, spanners and a wheel.</summary>
    Wheeler,
}
