namespace Toybox.Toys.Playthings;

/// <summary>Models of the lower part of a robot: legs, tracks or a wheel.</summary>
static class RobotLegsModel
{
    /// <summary>Paint of a robot's rubber tracks, and of the tyre on its wheel.</summary>
    public static readonly Paint RubberPaint = Palette.Night.Mix(Palette.Straw, .13f).WithGloss(.3f);

    /// <summary>Draws the legs of a robot, or the tracks or the wheel that replace them.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for two boots, <see cref="RobotStyle.Crawler"/> for two tracks, or <see
    /// cref="RobotStyle.Wheeler"/> for a wheel.</param>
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
