namespace Mobbi.FireRescue;

/// <summary>Extension methods for adding the beds, cushions and stools on the fire station's upper floor.</summary>
static class Bunkroom
{
    public static AttachPoint AddBed(this SubScene scene, Vector3 position)
    {
        var bed = scene.Add(Toy.Bed(Palette.Ocean, Palette.Sky), position);
        bed.AddTapResponse(sound: "sfx_wood_knock");
        var attachPoint = bed.AddAttachPoints(SocketKind.Hold)[0];
        attachPoint.shouldTriggerSit = true;
        return attachPoint;
    }

    public static AttachPoint AddCushion(this SubScene scene, Vector3 position)
    {
        scene.Add(Toy.Cushion(Palette.Plum), position, scale: 1.4f).AddTapResponse();
        var seat = scene.AddMarker("Cushion seat", position.Add(y: .76f * scene.ToyScale), yaw: 152);
        return seat.Add<AttachPoint>(static point => point.shouldTriggerSit = true);
    }

    public static AttachPoint AddStool(this SubScene scene, Vector3 position)
    {
        var stool = scene.Add(Toy.Stool(Palette.Poppy), position);
        stool.AddTapResponse(sound: "sfx_wood_knock");
        var seat = stool.AddAttachPoints()[0];
        seat.Transform.EulerAngles = new(0, 208, 0);
        return seat;
    }
}
