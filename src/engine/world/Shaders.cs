/*
 * Holds the GLSL texts that ShaderProgram compiles, in pairs: a vertex source and the one of the
 * same name ending in Pixel, whose inputs must match its outputs in name and type. Header precedes
 * both and gives them luma, the weights for grey. Switches choose variants: SWAYS moves vertices
 * in Solid, CRUMBLES must reach both halves of the Solid pair because it adds an output, and
 * PICTURE selects the textured half of PaintPixel. Attribute locations are fixed in the text, so a
 * vertex layout such as that in PaintBatch.Prepare must agree with them. Sky and Picture need no
 * attributes and derive their corners from gl_VertexID.
 */
namespace GameEngine;

/// <summary>The sources of all shaders.</summary>
static class Shaders
{
    /// <summary>Stands at the top of every shader.</summary>
    public const string Header = """
        #version 330 core
        const vec3 luma = vec3(0.3, 0.59, 0.11);

        """;

    /// <summary>
    /// Lighting is computed per vertex and is flat across a face; the fragment shader only tests the shadow. Colours are mixed in
    /// linear space and tone-mapped. The colour in the sun travels as the whole part of "tones" and that in the shade as its fraction,
    /// because a software driver pays for every output of every triangle.
    /// </summary>
    public const string Solid = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec4 color;
        layout(location = 2) in vec4 normal;
        uniform mat4 world, viewProjection, toShadow;
        uniform vec3 eye, toSun, sunLight, skyLight, earthLight, mist;
        uniform float mistReach, time, glow, grey;
        uniform vec3 tint;
        flat out vec3 tones;
        out vec3 inShadowMap;
        #ifdef CRUMBLES
        out vec3 grain;
        #endif

        vec3 tone(vec3 c) { return clamp((c * (2.43 * c + 0.03)) / (c * (2.43 * c + 0.59) + 0.14), 0.0, 1.0); }

        void main()
        {
            vec4 at = world * vec4(place, 1);
            #ifdef SWAYS
            float gust = normal.w * (0.6 + 0.4 * sin(time * 0.7 + at.x * 0.05));
            at.xz += gust * 0.32 * vec2(sin(time * 1.9 + at.x * 0.4 + at.z * 0.25), 0.6 * sin(time * 1.5 + at.z * 0.5));
            #endif
            vec3 n = normalize(mat3(world) * normal.xyz);
            float sun = max(dot(n, toSun), 0.0);
            vec3 own = color.rgb * tint;
            vec3 base = pow(own, vec3(1.75));
            vec3 soft = mix(earthLight, skyLight, n.y * 0.5 + 0.5);
            vec3 sheen = skyLight * 0.06; // even dark things throw back a little of the sky
            vec3 way = (eye - at.xyz) * mistReach;
            float hidden = 1.0 - exp(-dot(way, way));
            float self = max(glow, 1.0 - color.a);
            vec3 shade = mix(mix(tone(base * soft + sheen), own, self), mist, hidden);
            vec3 lit = mix(mix(tone(base * (soft + sunLight * sun) + sheen * 0.3), own, self), mist, hidden);
            shade = mix(shade, vec3(dot(shade, luma)), grey);
            lit = mix(lit, vec3(dot(lit, luma)), grey);
            tones = round(lit * 255.0) + min(shade, 0.999);
            inShadowMap = (toShadow * at).xyz;
            #ifdef CRUMBLES
            grain = place;
            #endif
            gl_Position = viewProjection * at;
        }
        """;

    /// <summary>
    /// Unpacks the two colours that Solid put into "tones", then lets the shadow test choose: 1
    /// gives the sunlit one, 0 the shaded one. With 0.6 lit and 0.25 in shade, a channel holds
    /// 153.25: 153 / 255 is 0.6 and the fraction is 0.25. Solid caps the shade at 0.999, or a full
    /// 1 would carry into the lit part, and "tones" must stay flat, since interpolation would
    /// garble both. With CRUMBLES, each cell of 1/11 unit in the mesh's own space gets a number
    /// below 1 and vanishes once "dissolve" exceeds it, so the pattern moves with the object.
    /// </summary>
    public const string SolidPixel = """
        flat in vec3 tones;
        in vec3 inShadowMap;
        uniform sampler2DShadow shadows;
        uniform float opacity;
        out vec4 pixel;
        #ifdef CRUMBLES
        in vec3 grain;
        uniform float dissolve;
        float dice(vec3 p) { p = fract(p * 0.3183 + 0.1); p *= 17.0; return fract(p.x * p.y * p.z * (p.x + p.y + p.z)); }
        #endif
        void main()
        {
            vec3 color = mix(fract(tones), floor(tones) / 255.0, texture(shadows, inShadowMap));
            #ifdef CRUMBLES
            float left = dice(floor(grain * 11.0 + 0.5)) - dissolve;
            if (left < 0.0) discard;
            color = mix(vec3(1.0, 0.72, 0.3), color, smoothstep(0.0, 0.12, left));
            #endif
            pixel = vec4(color * opacity, opacity);
        }
        """;

    /// <summary>One colour a triangle, without light: outlines and silhouettes.</summary>
    public const string Unlit = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec4 color;
        uniform mat4 viewProjection;
        uniform float grey;
        flat out vec4 ink;
        void main()
        {
            ink = vec4(mix(color.rgb, vec3(dot(color.rgb, luma)), grey), 1) * color.a;
            gl_Position = viewProjection * vec4(place, 1);
        }
        """;

    /// <summary>
    /// Unlit has already multiplied the colour by its alpha, so half-transparent red arrives as
    /// (0.5, 0, 0, 0.5); multiplying again here would darken it.
    /// </summary>
    public const string UnlitPixel = """
        flat in vec4 ink;
        out vec4 pixel;
        void main() { pixel = ink; }
        """;

    /// <summary>
    /// Applies "world" and then "viewProjection" as Solid does, but without the displacement of
    /// SWAYS, so the depths are those of the vertices at rest.
    /// </summary>
    public const string Depth = """
        layout(location = 0) in vec3 place;
        uniform mat4 world, viewProjection;
        void main() { gl_Position = viewProjection * (world * vec4(place, 1)); }
        """;

    /// <summary>
    /// The rasteriser writes the depth by itself, so nothing is left to do; no colour is output,
    /// which suits only passes that need none.
    /// </summary>
    public const string DepthPixel = "void main() { }";

    /// <summary>Brings squares of one depth map back to what another holds.</summary>
    public const string CopyDepth = """
        layout(location = 0) in vec3 place;
        void main() { gl_Position = vec4(place.xy, 0, 1); }
        """;

    /// <summary>
    /// Copies pixel to pixel without filtering: gl_FragCoord is 10.5 in the eleventh column and
    /// truncates to texel 10. Both maps must therefore line up, and "source" must not be the map
    /// being drawn into. The written depth replaces the 0 from CopyDepth, and OpenGL stores it only
    /// while the depth test is enabled.
    /// </summary>
    public const string CopyDepthPixel = """
        uniform sampler2D source;
        void main() { gl_FragDepth = texelFetch(source, ivec2(gl_FragCoord.xy), 0).r; }
        """;

    /// <summary>One full-screen triangle behind everything.</summary>
    public const string Sky = """
        uniform vec3 forward, right, up;
        out vec3 way;
        void main()
        {
            vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
            way = forward + right * corner.x + up * corner.y;
            gl_Position = vec4(corner, 1, 1);
        }
        """;

    /// <summary>
    /// The direction is normalised for each pixel because interpolation changes its length; "toSun"
    /// must have length 1 too. The sky is pure mist at the horizon and below and reaches the zenith
    /// colour at a height of about 0.87 (1 / 1.15), while the root makes it change fastest near the
    /// horizon. The sun's disc is full within about 2.3 degrees and gone by 3.1, with a wide, faint
    /// glow around it. Sky puts all this at depth 1, so a strict "less" test against a cleared
    /// depth of 1 would reject it.
    /// </summary>
    public const string SkyPixel = """
        in vec3 way;
        uniform vec3 mist, zenith, toSun, sunColor;
        uniform float grey;
        out vec4 pixel;
        void main()
        {
            vec3 look = normalize(way);
            float sun = max(dot(look, toSun), 0.0);
            vec3 color = mix(mist, zenith, sqrt(clamp(look.y * 1.15, 0.0, 1.0)));
            color += sunColor * (0.25 * pow(sun, 12.0) + smoothstep(0.9985, 0.9992, sun));
            pixel = vec4(mix(color, vec3(dot(color, luma)), grey), 1);
        }
        """;

    /// <summary>A rectangle whose texture holds depths in its alpha.</summary>
    public const string Picture = """
        uniform mat4 toClip;
        out vec2 at;
        void main()
        {
            at = vec2(gl_VertexID & 1, gl_VertexID >> 1);
            gl_Position = toClip * vec4(at.x * 2.0 - 1.0, 1.0 - at.y * 2.0, 0, 1);
        }
        """;

    /// <summary>
    /// The alpha is a depth and not an opacity, so the pixel leaves opaque. "depths" holds the
    /// depth at alpha 0 and the range added up to alpha 1: with (0.2, 0.5), an alpha of 0.4 gives
    /// 0.4. This replaces the rectangle's own flat depth, so the picture can hide and be hidden
    /// pixel by pixel.
    /// </summary>
    public const string PicturePixel = """
        in vec2 at;
        uniform sampler2D picture;
        uniform vec2 depths;
        out vec4 pixel;
        void main()
        {
            vec4 texel = texture(picture, at);
            pixel = vec4(texel.rgb, 1);
            gl_FragDepth = depths.x + depths.y * texel.a;
        }
        """;

    /// <summary>Transparent quads with soft edges or a texture: ground marks, lines, particles, sprites, texts.</summary>
    public const string Paint = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 spot;
        layout(location = 2) in vec2 edge;
        layout(location = 3) in vec4 color;
        uniform mat4 viewProjection;
        uniform float grey;
        out vec2 at;
        flat out vec2 kind;
        out vec4 ink;
        void main()
        {
            at = spot;
            kind = edge;
            ink = vec4(mix(color.rgb, vec3(dot(color.rgb, luma)), grey), color.a);
            gl_Position = viewProjection * vec4(place, 1);
        }
        """;

    /// <summary>Colours leave multiplied by their alpha; what shines leaves none, and so only adds its light.</summary>
    public const string PaintPixel = """
        in vec2 at;
        flat in vec2 kind;
        in vec4 ink;
        out vec4 pixel;
        #ifdef PICTURE
        uniform sampler2D picture;
        uniform float grey;
        void main()
        {
            pixel = texture(picture, at) * vec4(ink.rgb, 1) * ink.a;
            pixel = vec4(mix(pixel.rgb, vec3(dot(pixel.rgb, luma)), grey), pixel.a * kind.y);
        }
        #else
        void main()
        {
            float strength = ink.a * clamp((1.0 - length(at)) * kind.x, 0.0, 1.0);
            pixel = vec4(ink.rgb * strength, strength * kind.y);
        }
        #endif
        """;
}
