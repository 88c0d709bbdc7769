using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Wall tile of a maze. It pops up when shown, and its obstacle wobbles when tapped.</summary>
sealed class MazeWall : MobbiWallMazePiece, IPointerDown
{
    Transform Visual => ImageTransform.Transform;

    public void OnPointerDown(PointerEvent pointer)
    {
        Visual.Parent!.Require<MazeObstacleView>().VisibleObstacle.PunchScale(new(.25f, -.25f, 0), seconds: .45f, vibrato: 6);
        TriggerTapEvent();
    }

    protected override void OnEnabled()
    {
        Tweening.Kill(Visual);
        Visual.LocalScale = new(.2f);
        Visual.ScaleTo(1, seconds: .25f).WithEase(Ease.OutBack);
    }
}
