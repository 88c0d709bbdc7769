using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Building;

/// <summary>Extension methods that add connectors to bricks: pegs and holes for other bricks, and attach points for figures.</summary>
public static class BrickConnectors
{
    /// <summary>Adds pegs, holes and a collision outline to a brick, based on its shape.</summary>
    public static void AddConnectors(this BrickShape shape, KiroBrick brick)
    {
        var sceneObject = brick.Object;
        brick.polygonCollider2d = sceneObject.Add<Silhouette>(side => side.Corners = shape.SideOutline);
        brick.pegs = [.. shape.Pegs.Select(x => sceneObject.AddChild("Peg", new(x, shape.Height, 0)).Transform)];
        brick.holes = [.. shape.Holes.Select(x => sceneObject.AddChild("Hole", new(x, 0, 0)).Transform)];
    }

    /// <summary>Adds attach points for figures to the top of a brick.</summary>
    /// <param name="positions">Local x positions of the attach points. If empty, there is one between each pair of neighbouring
    /// pegs.</param>
    public static void AddAttachPoints(this BrickShape shape, KiroBrick brick, params IReadOnlyList<float> positions)
    {
        var places = positions.Count > 0 ? positions : shape.FindSeats();
        foreach (float x in places)
        {
            var place = brick.Object.AddChild("Place", new(x, shape.Height, 0), new(0, 180, 0));
            brick.attachpoints.Add(place.Add<AttachPoint>());
        }
    }
}
