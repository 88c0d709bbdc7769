namespace Toybox;

/// <summary>Parameter values of an <see cref="Animator"/>, indexed as in its controller.</summary>
sealed class AnimatorParameters
{
    /// <summary>Current parameter values by index. Booleans and triggers are 0 or 1.</summary>
    public float[] Values { get; private set; } = [];

    /// <summary>Frame number in which each parameter last changed, by parameter index.</summary>
    public int[] ChangedFrames { get; private set; } = [];

    /// <summary>Returns the value of a parameter by index, or 0 if the index is null.</summary>
    public float Get(int? parameter) => parameter is { } index ? Values[index] : 0;

    /// <summary>Sets a parameter by index. Returns false if it already has the value, or if the index is null.</summary>
    public bool TrySet(int? parameter, float value)
    {
        if (parameter is not { } index || Values[index] == value) return false;
        Values[index] = value;
        ChangedFrames[index] = Animators.Frame;
        return true;
    }

    /// <summary>Switches to the parameters of a new controller. Parameters that exist in both controllers keep their values.</summary>
    public void Replace(AnimatorParameter[] oldParameters, AnimatorParameter[] newParameters)
    {
        float[] oldValues = Values;
        Values = new float[newParameters.Length];
        ChangedFrames = new int[newParameters.Length];
        for (int i = 0; i < newParameters.Length; i++)
        {
            var parameter = newParameters[i];
            int oldIndex = Array.FindIndex(oldParameters, old => old.Name == parameter.Name);
            Values[i] = oldIndex < 0 ? parameter.InitialValue : oldValues[oldIndex];
        }
    }
}
