namespace Toybox.Game;

/// <summary>A sky full of cloud that opens from the middle of the picture.</summary>
static class Clouds
{
    public static readonly Shader Veil = new("Veil", """
        uniform float _Amount;

        vec4 paint(vec2 spot, vec4 ink)
        {
            vec2 way = (spot - vec2(.5)) * vec2(aspect, 1.);
            float turn = atan(way.y, way.x), whole = length(vec2(aspect, 1.)) * .5 + .12;
            // Round puffs along the edge, two rows that drift against each other.
            float open = _Amount * whole, away = length(way), size = clamp(open * 2.5, 0., 1.);
            float near = size * .06 * abs(sin(turn * 6. + time * .5)), far = size * .05 * abs(cos(turn * 7. - time * .4));
            vec3 sky = mix(vec3(1., .95, .84), mix(vec3(.65, .87, .97), vec3(.36, .72, .93), smoothstep(.45, 1., spot.y)), smoothstep(.1, .5, spot.y));
            float outer = smoothstep(-.004, .004, away - open - near - .07), inner = smoothstep(-.004, .004, away - open + far);
            vec3 cloud = mix(vec3(.86, .93, .98), vec3(1., .99, .96), smoothstep(0., .08, away - open + far));
            return vec4(mix(cloud, sky, outer), inner);
        }
        """);
}
