/*
 * Measures frames in which colours, positions or texture mappings change, so that drawing can't
 * rest on the frame before. Each benchmark has one of two kinds of scene: BuildScene lays out ten
 * vector pictures with a common material, while BuildGround fills the screen with one image whose
 * look combines two textures. OpenScreen comes first in both, as it creates the scene transform
 * that they add to. The benchmarks derive their change from the step counter, directly or through
 * Wave, and end in Step, which advances it and runs the frame.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using BenchmarkDotNet.Attributes;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Bench.Engine;

/// <summary>
/// Colours and grounds that change every frame: a scene of ten vector pictures, one of them as large as the screen, and a
/// ground of two textures. Aims: under 8 ms a frame at 1280 × 800 and under 16 ms at 1920 × 1200. The shader has no aim:
/// it shows what the other ways save.
/// </summary>
[MemoryDiagnoser]
public class ColorBenchmark
{
    private const string Main = "_MainTex";
    private const string Decal = "_DecalTex";

    private readonly World world = World.CreateStepped();
    private Material ground = null!;
    private RectTransform scene = null!;
    private int step;

    [Params(1280, 1920)]
    public int Width { get; set; }

    /// <summary>Runs from 0 to 1 and back.</summary>
    private float Wave => MathF.Abs((step % 120) - 60) / 60f;

    [GlobalSetup(Targets = [nameof(Move), nameof(Tint), nameof(TintAndZoom)])]
    public void BuildScene()
    {
        OpenScreen();
        // One material serves all ten pictures.
        var material = new Material(new GreyLook());
        for (var i = 0; i < 10; i++)
        {
            // Only picture 0 gets opaque paper, as it is the backdrop that covers the screen.
            var picture = scene.AddChild<Image>("Picture", made => (made.Sprite, made.Material) = (new Sprite(Drawing(i, isOpaque: i == 0)), material)).RectTransform;
            picture.SizeDelta = world.Screen.Size * (i == 0 ? 1 : 0.36f);
            // Pictures 1 to 9 form a grid of three by three: 1 gets (-1, -1), 5 gets (0, 0) and 9
            // gets (1, 1), times 0.3 of the screen. At 0.36 of its size they overlap their
            // neighbours.
            picture.AnchoredPosition = i == 0 ? default : world.Screen.Size * 0.3f * new Vector2(((i - 1) % 3) - 1, ((i - 1) / 3) - 1);
        }
    }

    [GlobalSetup(Targets = [nameof(PanGround), nameof(ZoomGround), nameof(TintGround)])]
    public void BuildGround() => BuildGround(new TiledLook(Main, Decal));

    /// <summary>
    /// The shader lays the decal over the main texture: where the decal's alpha is 1 the main
    /// colour vanishes, and where it is 0 it stays whole. Its uniforms are named by the same
    /// constants under which BuildGround sets the textures.
    /// </summary>
    [GlobalSetup(Target = nameof(PanShader))]
    public void BuildShader() => BuildGround(new ShaderLook($$"""
        uniform shader {{Main}};
        uniform shader {{Decal}};
        half4 main(float2 at) { half4 over = {{Decal}}.eval(at); return over + {{Main}}.eval(at) * (1 - over.a); }
        """));

    [Benchmark]
    public void Move()
    {
        scene.AnchoredPosition = new Vector2(Wave * 120, 0);
        Step();
    }

    [Benchmark]
    public void Tint()
    {
        world.Display.Globals["_Saturate"] = Wave * 0.9f;
        Step();
    }

    [Benchmark]
    public void TintAndZoom()
    {
        // Scales between 1 and 1.3. Tint then reads the same Wave and takes the step, so one call
        // is still one frame.
        scene.LocalScale = new Vector3(1 + (Wave * 0.3f));
        Tint();
    }

    /// <summary>
    /// The way grows with each step and is never wrapped, so the textures move on in one direction.
    /// </summary>
    [Benchmark]
    public void PanGround() => Look(1.5f, step * 0.004f);

    [Benchmark]
    public void ZoomGround() => Look(1.5f + Wave, 0);

    [Benchmark]
    public void TintGround()
    {
        // Read before PanGround takes the step, so colour and way belong to the same step.
        ground["_Color"] = Color.Lerp(new Color(0.9f, 0.9f, 0.9f), new Color(0.6f, 0.8f, 1), Wave);
        PanGround();
    }

    /// <summary>
    /// The same movement as PanGround; only the look differs, through the setup.
    /// </summary>
    [Benchmark]
    public void PanShader() => PanGround();

    private static Texture Drawing(int number, bool isOpaque)
    {
        // The number is the seed, so a picture's discs are the same in each run.
        var random = new Random(number);
        // The query is lazy and draws from the random numbers as it runs. It has to be enumerated
        // just once, as string.Concat does below, or the second pass would give other discs.
        var discs = Enumerable.Range(0, 60).Select(_ =>
            $"""<circle cx="{random.Next(60, 580)}" cy="{random.Next(60, 340)}" r="{random.Next(10, 60)}" fill="#{random.Next(0x1000000):x6}" fill-opacity="0.8"/>""");
        var paper = isOpaque ? """<rect width="640" height="400" fill="#c8a878"/>""" : "";
        return Texture.Decode(Encoding.UTF8.GetBytes($"""<svg xmlns="http://www.w3.org/2000/svg" width="640" height="400">{paper}{string.Concat(discs)}</svg>"""))!;
    }

    private void OpenScreen()
    {
        // Keeps the ratio of 8 to 5: 1280 gives 800 and 1920 gives 1200.
        var height = Width * 5 / 8;
        var frame = new PixelBuffer(Marshal.AllocHGlobal(Width * height * 4), Width, height, Width * 4);
        world.Screen = new Screen(Width, height, 96);
        // Draws in every frame, without asking whether the display is outdated.
        world.Phases.Drawing += () => world.Display.Draw(frame);
        scene = world.CreateObject("Scene", world.CreateObject("Canvas").AddComponent<Canvas>().Transform).AddComponent<RectTransform>();
        scene.Fill();
    }

    private void BuildGround(Look look)
    {
        OpenScreen();
        ground = new Material(look) { [Main] = Drawing(0, isOpaque: true), [Decal] = Drawing(1, isOpaque: false) };
        // The shader look gets a sprite of a single pixel, which Fill stretches over the scene;
        // the tiled look gets none.
        var sprite = look is ShaderLook ? new Sprite(new PixelTexture(1, 1)) : null;
        scene.AddChild<Image>("Ground", made => (made.Sprite, made.Material) = (sprite, ground)).RectTransform.Fill();
    }

    /// <summary>The decal is twice as large and lags behind, as on the canvas of blocks.</summary>
    private void Look(float scale, float way)
    {
        // Half the scale is taken off so that zooming keeps to the middle: with a scale of 1.5 and
        // no way, the offset is -0.75, and the mapping runs from -0.75 to 0.75.
        var offset = new Vector2(way - (scale / 2));
        ground.SetTextureScale(Main, new Vector2(scale));
        ground.SetTextureOffset(Main, offset);
        ground.SetTextureScale(Decal, new Vector2(scale / 2));
        // At half the scale, half the offset would keep the decal fixed to the main texture. With
        // 0.45 it falls behind as the way grows.
        ground.SetTextureOffset(Decal, offset * 0.45f);
        Step();
    }

    private void Step()
    {
        step++;
        world.Step();
    }
}
