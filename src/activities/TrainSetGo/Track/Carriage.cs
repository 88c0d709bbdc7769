namespace Mobbi.TrainSetGo;

/// <summary>What rolls behind the engine, with the places where it is coupled to its neighbours.</summary>
public class Carriage : Component
{
    public Transform? jointRefFront, jointRefBack;

    public Transform? JointRefFront => jointRefFront;

    public Transform? JointRefBack => jointRefBack;
}
