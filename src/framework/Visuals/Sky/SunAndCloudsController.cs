namespace Mobbi;

/// <summary>Moves distant background objects, such as the sun and clouds, along with the camera.</summary>
public class SunAndCloudsController : Component
{
    public Transform camWrapperTransform = null!;

    public DistantBGElement[] distBGElements = [];

    protected override void OnLateUpdate()
    {
        foreach (var element in distBGElements) element.UpdatePosition(camWrapperTransform.Position);
    }
}
