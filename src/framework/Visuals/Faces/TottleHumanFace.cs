namespace Mobbi.Tottle;

/// <summary>The printed face of a small figure.</summary>
public class TottleHumanFace : Component
{
    public void PushExpression(Vector3 humanExpression, float duration, bool overwriteAllPrevious) { }

    public void PopExpression() { }

    public void ClearExpressions() { }
}
