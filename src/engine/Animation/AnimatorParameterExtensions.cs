namespace Toybox;

/// <summary>
/// Extension methods for getting and setting animator parameters, by name or by the hash of the name. If a parameter does not exist, they
/// log a warning and return 0 or false.
/// </summary>
public static class AnimatorParameterExtensions
{
    public static bool HasParameter(this Animator animator, string name) => animator.Controller.Compiled.FindParameter(name) is not null;

    public static bool HasParameter(this Animator animator, int hash) => animator.Controller.Compiled.FindParameter(hash) is not null;

    public static void SetBool(this Animator animator, string name, bool value) =>
        animator.Set(animator.FindParameter(name), value ? 1 : 0);

    public static void SetBool(this Animator animator, int hash, bool value) => animator.Set(animator.FindParameter(hash), value ? 1 : 0);

    public static bool GetBool(this Animator animator, string name) => animator.GetFloat(name) != 0;

    public static bool GetBool(this Animator animator, int hash) => animator.GetFloat(hash) != 0;

    public static void SetInt(this Animator animator, string name, int value) => animator.Set(animator.FindParameter(name), value);

    public static void SetInt(this Animator animator, int hash, int value) => animator.Set(animator.FindParameter(hash), value);

    public static int GetInt(this Animator animator, string name) => (int)animator.GetFloat(name);

    public static int GetInt(this Animator animator, int hash) => (int)animator.GetFloat(hash);

    public static void SetFloat(this Animator animator, string name, float value) => animator.Set(animator.FindParameter(name), value);

    public static void SetFloat(this Animator animator, int hash, float value) => animator.Set(animator.FindParameter(hash), value);

    public static float GetFloat(this Animator animator, string name) => animator.Parameters.Get(animator.FindParameter(name));

    public static float GetFloat(this Animator animator, int hash) => animator.Parameters.Get(animator.FindParameter(hash));

    public static void ResetTrigger(this Animator animator, string name) => animator.Set(animator.FindParameter(name), 0);

    public static void ResetTrigger(this Animator animator, int hash) => animator.Set(animator.FindParameter(hash), 0);
}
