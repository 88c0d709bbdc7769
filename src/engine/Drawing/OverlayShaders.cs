namespace Toybox;

/// <summary>Shaders for what covers a whole picture; see <see cref="Camera.Overlay"/>.</summary>
public static class OverlayShaders
{
    /// <summary>
    /// A cloud that opens from the middle and lets the next scene through. _Amount runs from -.25, where it hides all, to 1, where it is
    /// gone.
    /// </summary>
    public static Shader Wipe { get; } = new("Wipe", """
        uniform vec4 _Color;
        uniform float _Amount;

        vec4 paint(vec2 spot, vec4 ink)
        {
            vec2 off = (spot - .5) * vec2(aspect, 1.);
            float turn = atan(off.y, off.x), far = length(off) / (.5 * length(vec2(aspect, 1.)));
            // Round puffs along the rim, a second row behind the first.
            vec2 along = fract(turn * vec2(2.228, 2.228) + vec2(0, .5)) * 2. - 1., bulge = sqrt(1. - along * along);
            float puffs = bulge.x * .09, behind = bulge.y * .09;
            const float soft = .003;
            float rim = (_Amount + .25) / 1.25 * 1.2 - .03;
            float back = smoothstep(rim - soft, rim + soft, far + behind), front = smoothstep(rim + .07 - soft, rim + .07 + soft, far + puffs);
            vec3 c = _Color.rgb == vec3(0) ? vec3(1., .98, .93) : _Color.rgb;
            return vec4(mix(c * vec3(.80, .90, .97), c, front), back);
        }
        """);

    /// <summary>
    /// Blots on the lens: three pictures, _Splat1 to _Splat3, whose middle grey takes the _Color. They lie on a sheet twice as wide as high
    /// that just covers the picture. _Offset moves them, _Alpha lets them run down and fade.
    /// </summary>
    public static Shader Splats { get; } = new("Splats", """
        uniform vec4 _Color;
        uniform vec4 _Offset;
        uniform float _Alpha;
        uniform sampler2D _Splat1;
        uniform sampler2D _Splat2;
        uniform sampler2D _Splat3;

        vec4 blot(vec4 below, sampler2D picture, vec2 spot, vec2 at, float size)
        {
            // Each strays around a place of its own, so that they never hide everything in one heap.
            at += (fract(_Offset.xy + at * 3.7) - .5) * vec2(.26, .4) - vec2(0, (1. - _Alpha) * .16);
            vec2 place = (spot - at) / size + .5;
            vec4 mud = texture(picture, clamp(vec2(place.x, 1. - place.y), 0., 1.));
            return mud + below * (1. - mud.a);
        }

        vec4 paint(vec2 spot, vec4 ink)
        {
            spot = (spot - .5) * vec2(aspect, 1.) / max(1., aspect / 2.);
            vec4 mud = blot(vec4(0), _Splat1, spot, vec2(-.48, .08), .8);
            mud = blot(mud, _Splat2, spot, vec2(.5, .14), .66);
            mud = blot(mud, _Splat3, spot, vec2(.06, -.16), .5);
            return vec4(_Color.rgb * 2. * mud.rgb / max(mud.a, .001), mud.a * _Alpha);
        }
        """);
}
