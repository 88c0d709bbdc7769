namespace Toybox.Toys.Playthings;

/// <summary>3D models of a robot's undercarriage: two legs, two tracks or a wheel.</summary>
static class RobotLegsModel
{
    /// <summary>Paint for the rubber of a robot's tracks and tyre.</summary>
    public static readonly Paint RubberPaint = Palette.Night.Mix(Palette.Straw, .13f).WithGloss(.3f);

    /// <summary>Draws a robot's undercarriage: two legs, two tracks or a wheel.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for two boots, <see cref="RobotStyle.Crawler"/> for two tracks, or
    /// <see cref="RobotStyle.Wheeler"/> for a wheel.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        switch (style)
        {
            case RobotStyle.Walker:
                RobotBootsModel.Draw(mesh, colour, trim);
                break;
            case RobotStyle.Crawler:
                RobotTracksModel.Draw(mesh, colour, trim);
                break;
            case RobotStyle.Wheeler:
                RobotWheelModel.Draw(mesh, colour, trim);
                break;
        }
    }
}
