/*
 * Tests the renderer's live frames, which build on what earlier frames left on the screen and in
 * the renderer. DrawLive draws a scene onto the shared screen, and LooksLike draws it again with a
 * fresh renderer and compares the two. The order of frames in a test therefore matters: the first
 * ones set up what the later ones may wrongly keep. IsOutdated tells that a frame still shows
 * something provisional, and DrawUntilSettled repeats a scene until it doesn't. Some tests draw
 * through the display of a world instead, to include its canvas and its log.
 */
using System.Numerics;
using System.Text;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Drawing.Texts;
using Engine.Geometry;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Building;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>A frame in a row of them spares what it can, and must still look like one that is drawn afresh.</summary>
public sealed class LiveFrameTests : IDisposable
{
    private const int Size = 200;

    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Blue = new(0, 0, 1);
    private static readonly Rect Area = new(40, 40, 100, 100);
    private static readonly Rect All = new(0, 0, Size, Size);

    private readonly Renderer renderer = new();
    private readonly PixelTexture screen = new(Size, Size);
    /// <summary>
    /// A triangle whose fill has full red, some green and no blue. Tinted Red it becomes pure red,
    /// so tests can compare with Red exactly; tinted Blue it becomes black.
    /// </summary>
    private readonly Sprite sprite = new(Texture.Decode(Encoding.UTF8.GetBytes(
        """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><path d="M0 0L8 1L3 8Z" fill="#f80"/></svg>"""))!);

    public void Dispose() => renderer.Dispose();

    [Fact]
    public void Every_kind_of_change_shows()
    {
        using var mesh = new Mesh();
        mesh.AddQuad(Corner(40, 40), Corner(40, 140), Corner(140, 140), Corner(140, 40));
        var pixels = new PixelTexture(1, 1);
        var ground = new Material(new TiledLook("_Ground")) { ["_Ground"] = sprite.Texture };
        var label = new TextBlock("", new TextStyle { Size = 60 });

        // Each draws one thing before and another after its change.
        var scenes = new Dictionary<string, Action<Painter, bool>>
        {
            ["place"] = (painter, after) => painter.DrawSprite(sprite, Area with { X = after ? 41 : 40 }, Color.White),
            ["gone"] = (painter, after) => painter.DrawSprite(sprite, Area, after ? Color.Clear : Color.White),
            ["tint"] = (painter, after) => painter.DrawSprite(sprite, Area, after ? Red : Color.White),
            ["opacity"] = (painter, after) => painter.DrawSprite(sprite, Area, Color.White.WithAlpha(after ? 0.5f : 1)),
            ["mirror"] = (painter, after) => Placed(painter, Matrix4x4.CreateScale(after ? -1 : 1, 1, 1, new(90, 90, 0))).DrawSprite(sprite, Area, Color.White),
            ["turn"] = (painter, after) => Placed(painter, Matrix4x4.CreateRotationZ(after ? 0.3f : -0.3f, new(90, 90, 0))).DrawSprite(sprite, Area, Color.White),
            ["too large to keep"] = (painter, after) => painter.DrawSprite(sprite, new Rect(-200, -200, 600, 600), after ? Red : Color.White),
            ["fill"] = (painter, after) => painter.DrawFilled(sprite, Area, new Fill(FillMethod.Horizontal, after ? 0.6f : 0.3f), Color.White),
            ["small tiles"] = (painter, after) => painter.DrawTiled(sprite, Area, 2, after ? Red : Color.White),
            ["text"] = (painter, after) =>
            {
                // The label is the same object before and after, so only its text tells of the
                // change. The "ink" scene draws the text that is left here; with the label's
                // first, empty text it would show no change.
                label.Text = after ? "Åg" : "Üj";
                painter.DrawText(label.Arrange(Area.Size), Area.Position, Red);
            },
            ["ink"] = (painter, after) => painter.DrawText(label.Arrange(Area.Size), Area.Position, after ? Blue : Red),
            ["pixels"] = (painter, after) =>
            {
                // The texture stays the same and only its pixels change, so a copy kept for that
                // texture must be noticed as old. The tint makes the two states (0, 0, 0.5) and
                // (0.5, 0, 0).
                pixels.Fill(after ? Red : Blue);
                painter.DrawSprite(new Sprite(pixels), Area, new Color(0.5f, 1, 0.5f));
            },
            ["mesh"] = (painter, after) =>
            {
                // Recolors one corner of four in the same mesh; the others stay white.
                mesh[0] = mesh[0] with { Color = after ? Red : Blue };
                painter.DrawMesh(mesh, null, Color.White);
            },
            ["ground"] = (painter, after) =>
            {
                ground.SetTextureOffset("_Ground", new Vector2(after ? 0.3f : 0));
                painter.DrawRect(Area, Color.White, ground);
            },
            ["order"] = (painter, after) =>
            {
                // The same two rectangles in both states, with Red on top before and Blue after. A
                // comparison that ignores order would miss it.
                painter.DrawRect(Area, after ? Red : Blue);
                painter.DrawRect(Area, after ? Blue : Red);
            },
            ["clip"] = (painter, after) =>
            {
                // One pixel wider, so only the column at x = 140 changes.
                painter.PushClip(Area with { Width = after ? 101 : 100 });
                painter.DrawRect(All, Red);
                painter.PopClip();
            },
            ["mask"] = (painter, after) =>
            {
                painter.BeginMask();
                painter.DrawRect(All, Red);
                painter.ShapeMask(inverse: after);
                painter.DrawRect(Area, Color.White);
                painter.EndMask();
            },
        };

        // Tries each scene and reports the names of those that failed, rather than stopping at the
        // first.
        Assert.Empty(scenes.Where(scene => !ShowsChange(scene.Value)).Select(scene => scene.Key));

        static Vertex Corner(float x, float y) => new(new Vector3(x, y, 0), Color.White, default);

        static Painter Placed(Painter painter, Matrix4x4 place)
        {
            painter.Place(place);
            return painter;
        }
    }

    [Fact]
    public void What_has_not_changed_is_drawn_again_only_when_the_memory_has_lost_it()
    {
        DrawLive(painter => painter.DrawRect(new Rect(0, 0, 10, 10), Red));
        // Paints over the screen without the renderer's knowledge. White that remains afterwards
        // marks the pixels that a frame has left alone.
        screen.Fill(Color.White);

        DrawLive(painter => painter.DrawRect(new Rect(0, 0, 10, 10), Blue));
        Assert.Equal((Blue, Color.White), (screen[5, 5], screen[100, 100]));

        // The scene is the same as in the frame before, so only isLost can make the renderer draw
        // it all, and the white gives way to the black background.
        DrawLive(painter => painter.DrawRect(new Rect(0, 0, 10, 10), Blue), isLost: true);
        Assert.Equal((Blue, Color.Black), (screen[5, 5], screen[100, 100]));
    }

    [Fact]
    public void A_picture_whose_size_and_colors_have_changed_at_once_becomes_sharp()
    {
        void Scene(Painter painter) => painter.DrawSprite(sprite, Area.Grown(15), Red);

        DrawLive(painter => painter.DrawSprite(sprite, Area, Blue));
        DrawLive(Scene);
        // The first frame after the change already has the new color, but is made from what was at
        // hand, and the renderer says so. The next frame must be sharp.
        Assert.Equal((Red, true), (screen[80, 100], renderer.IsOutdated));
        DrawLive(Scene);

        Assert.False(renderer.IsOutdated);
        Assert.True(LooksLike(Scene));
    }

    [Theory]
    [InlineData(SKEncodedImageFormat.Webp, false)]
    [InlineData(SKEncodedImageFormat.Webp, true)]
    [InlineData(SKEncodedImageFormat.Png, false)]
    public void A_large_packaged_picture_is_shown_sharp_in_every_size_and_color_without_staying_decoded(SKEncodedImageFormat format, bool isReadAhead)
    {
        using var whole = SKBitmap.Decode(((VectorTexture)sprite.Texture).Raster(600, 600).ToPng());
        var file = whole.Encode(format, 100).ToArray();
        // The picture is handed over as a function that returns its file, so the renderer decides
        // when to read and decode it.
        var packaged = new Sprite(PixelTexture.Packaged(() => file, "large"));
        void Scene(Painter painter) => painter.DrawSprite(packaged, All, Red);

        using var world = TestWorld.Create();
        // Gets the picture known in one of two ways before it is shown large: decoded ahead by a
        // routine, which the steps below carry on, or drawn once at 20 pixels. The second leaves
        // only a small version to start from.
        if (isReadAhead)
            world.Runner.StartRoutine(((PixelTexture)packaged.Texture).ReadAhead(world));
        else
            DrawUntilSettled(painter => painter.DrawSprite(packaged, new Rect(0, 0, 20, 20), Color.White));
        world.Step(2);

        DrawLive(Scene);
        Assert.Equal((Red, true), (screen[80, 120], renderer.IsOutdated));
        DrawUntilSettled(Scene);

        Assert.True(LooksLike(Scene));
        // Only reading ahead leaves the texture loaded. Drawing alone, even at full size, must
        // not.
        Assert.Equal(isReadAhead, packaged.Texture.IsLoaded);
    }

    [Fact]
    public void A_tile_larger_than_the_screen_follows_its_tint_and_becomes_sharp_after_a_zoom()
    {
        void Scene(Painter painter) => painter.DrawTiled(sprite, All, 60, Red);

        // The last number scales the picture of 8 pixels: tiles are 40 pixels wide at 5 and 480 at
        // 60, which is more than the screen's 200.
        DrawLive(painter => painter.DrawTiled(sprite, All, 5, Color.White));
        DrawUntilSettled(painter => painter.DrawTiled(sprite, All, 60, Color.White));
        // The fill's own green, 0x88 of 0xFF or about 0.53, shows that the tile is still untinted.
        // The Red tint must take it to 0 in a single frame.
        Assert.InRange(screen[190, 100].G, 0.5f, 0.6f);
        DrawLive(Scene);

        Assert.Equal(Red, screen[190, 100]);
        Assert.True(LooksLike(Scene));
    }

    /// <summary>To keep it would take 256 MB.</summary>
    [Fact]
    public void Of_a_glow_much_larger_than_the_screen_only_the_part_in_view_is_made()
    {
        var glow = new Sprite(Texture.Decode(Encoding.UTF8.GetBytes(
            """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><filter id="a"><feGaussianBlur stdDeviation="0.1"/></filter><path d="M0 0H8V8H0z" fill="#f00" filter="url(#a)"/></svg>"""))!);

        // At 1,000 pixels to a unit the blur has a deviation of 100 pixels, and the edges lie some
        // 3,900 away from the screen's middle, so that must be pure red. One frame has to be
        // enough.
        DrawLive(painter => painter.DrawSprite(glow, new Rect(-4000, -4000, 8000, 8000), Color.White));

        Assert.Equal((Red, false), (screen[100, 100], renderer.IsOutdated));
    }

    [Fact]
    public void An_image_shows_its_last_picture_until_the_next_is_decoded()
    {
        using var world = TestWorld.Create();
        // A gate for reading the picture files. While it is reset, whoever reads one waits until
        // it is set, or gets an empty file after 30 seconds.
        using var decoding = new ManualResetEventSlim(initialState: true);
        world.Screen = new Screen(Size, Size, 96);
        var image = world.CreateObject("Canvas").AddComponent<Canvas>().Picture("Film", Packed(Red)).Stretch();
        Assert.NotEqual(Red, Shown());
        Assert.True(SpinWait.SpinUntil(() => Shown() == Red, TimeSpan.FromSeconds(30)));

        image.Sprite = Packed(Blue);
        // Asks for the size while the gate is open, as it may need the file; behind a closed gate
        // that could hold up this thread.
        _ = image.NaturalSize;
        decoding.Reset();
        // With the gate closed the blue picture can't be ready, so the frame must keep the red one
        // and count as outdated.
        Assert.Equal((Red, true), (Shown(), world.Display.IsOutdated));
        decoding.Set();
        Assert.True(SpinWait.SpinUntil(() => Shown() == Blue, TimeSpan.FromSeconds(30)));

        Color Shown()
        {
            // Draws a new frame on each call, so waiting on Shown also drives the display forward.
            screen.Write(pixels => world.Display.Draw(pixels));
            return screen[100, 100];
        }

        Sprite Packed(Color color)
        {
            var plain = new PixelTexture(400, 400);
            plain.Fill(color);
            return new Sprite(PixelTexture.Packaged(() => decoding.Wait(TimeSpan.FromSeconds(30)) ? plain.ToPng() : [], "frame"));
        }
    }

    [Fact]
    public void A_large_picture_whose_file_has_gone_costs_a_frame_nothing_but_itself()
    {
        // The file is there for the first read only. The picture can be begun, but whatever reads
        // it later gets nothing.
        var (file, reads) = (((VectorTexture)sprite.Texture).Raster(600, 600).ToPng(), 0);
        using var world = TestWorld.Create();
        world.Screen = new Screen(Size, Size, 96);
        var canvas = world.CreateObject("Canvas").AddComponent<Canvas>();
        canvas.Picture("Broken", new Sprite(PixelTexture.Packaged(() => reads++ == 0 ? file : [], "broken"))).Stretch();
        canvas.Area("Whole", Red).Stretch();

        // Draws whole frames until the failure reaches the log. Every one of them must still show
        // the red area that lies over the broken picture.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            screen.Write(pixels => world.Display.Draw(pixels, isLost: true));
            Assert.Equal(Red, screen[100, 100]);
            return world.Log.Errors.Any(error => error.Text.Contains("broken", StringComparison.Ordinal));
        }, TimeSpan.FromSeconds(30)));
        world.Log.ClearErrors();
    }

    [Fact]
    public void A_large_picture_whose_file_goes_later_keeps_its_size_and_holds_up_no_other()
    {
        var (file, isGone) = (((VectorTexture)sprite.Texture).Raster(600, 600).ToPng(), false);
        var broken = new Sprite(PixelTexture.Packaged(() => isGone ? [] : file, "broken"));
        var whole = new Sprite(PixelTexture.Packaged(() => file, "whole"));
        void Scene(Painter painter, float size)
        {
            painter.DrawSprite(broken, new Rect(0, 0, size, size), Color.White);
            // Hides the broken picture, so that the end result can be compared with the whole one
            // alone.
            painter.DrawRect(All, Color.Black);
            painter.DrawSprite(whole, new Rect(0, 0, size, size), Color.White);
        }

        DrawUntilSettled(painter => Scene(painter, 30));
        isGone = true;
        // Both pictures are now wanted larger than they were kept. The frame settles only if the
        // one that can't be read neither stays outdated for ever nor keeps the other from being
        // decoded.
        DrawUntilSettled(painter => Scene(painter, Size));

        Assert.True(LooksLike(painter => painter.DrawSprite(whole, All, Color.White)));
    }

    [Fact]
    public void A_frame_that_fails_for_a_broken_picture_leaves_nothing_of_those_before()
    {
        var (file, reads) = (((VectorTexture)sprite.Texture).Raster(600, 600).ToPng(), 0);
        var broken = new Sprite(PixelTexture.Packaged(() => reads++ == 0 ? file : [], "broken"));
        var red = new PixelTexture(1, 1);
        red.Fill(Red);
        void Scene(Painter painter)
        {
            painter.DrawRect(All, Blue);
            // A scale of 200 / 600 makes one tile of the 600 pixel picture fill the screen.
            painter.DrawTiled(broken, All, Size / 600f, Color.White);
        }

        DrawLive(painter => painter.DrawSprite(new Sprite(red), All, Color.White));
        // An empty frame between, so that the red picture is no longer in use when the failing
        // frame comes.
        DrawLive(static _ => { });
        // The frame breaks off after its blue ground was asked for. The next frame with the same
        // scene must go through and show that blue, not the red or black of earlier frames.
        Assert.ThrowsAny<Exception>(() => DrawLive(Scene));
        DrawLive(Scene);

        Assert.Equal(Blue, screen[100, 100]);
    }

    [Fact]
    public void A_picture_that_nobody_will_see_is_not_decoded()
    {
        // Remembers the test's own thread, to tell reads made while drawing from those made in the
        // background.
        var (file, decoded, here) = (((VectorTexture)sprite.Texture).Raster(300, 300).ToPng(), 0, Environment.CurrentManagedThreadId);
        var pictures = Enumerable.Range(0, 60).Select(_ => new Sprite(PixelTexture.Packaged(Read, "late"))).ToList();
        DrawLive(painter => pictures.ForEach(picture => painter.DrawSprite(picture, Area, Color.White)));

        // Ends the renderer while most pictures still wait for decoding. The test class disposes
        // it once more at the end, so a second call must do no harm.
        renderer.Dispose();

        Assert.InRange(decoded, 0, pictures.Count / 2);

        byte[] Read()
        {
            // Reads on the test's thread are neither counted nor slowed. The others take 20
            // milliseconds each, so the 60 pictures can't all be done before the renderer is
            // disposed.
            if (Environment.CurrentManagedThreadId == here)
                return file;
            Interlocked.Increment(ref decoded);
            Thread.Sleep(20);
            return file;
        }
    }

    [Fact]
    public void A_picture_that_becomes_sharp_in_a_zoom_is_decoded_once_even_when_there_is_little_room()
    {
        var (file, reads) = (((VectorTexture)sprite.Texture).Raster(600, 600).ToPng(), 0);
        var packed = new Sprite(PixelTexture.Packaged(() => Interlocked.Increment(ref reads) > 0 ? file : [], "packed"));
        void Scene(Painter painter, float size)
        {
            // Draws the sprite in 120 different sizes, together about 7.4 million pixels per
            // frame, so that the packed picture has to compete for the memory the renderer keeps.
            for (var height = 160; height < 280; height++)
                painter.DrawSprite(sprite, new Rect(0, 0, 280, height), Color.White);
            painter.DrawSprite(packed, new Rect(0, 0, size, size), Color.White);
            // Gives background decoding time to finish between frames.
            Thread.Sleep(8);
        }

        DrawUntilSettled(painter => Scene(painter, 20));
        // Counts from here, once the small picture has settled. All 30 sizes of the zoom must
        // share one decoding, though each asks for a sharper picture than the last.
        reads = 0;
        for (var size = 100; size < 130; size++)
            DrawLive(painter => Scene(painter, size));

        Assert.Equal(1, reads);
    }

    /// <summary>
    /// Draws at least once, and fails the test if the renderer still has work to do after 30
    /// seconds.
    /// </summary>
    private void DrawUntilSettled(Action<Painter> scene) => Assert.True(SpinWait.SpinUntil(() =>
    {
        DrawLive(scene);
        return !renderer.IsOutdated;
    }, TimeSpan.FromSeconds(30)));

    [Fact]
    public void A_large_picture_keeps_its_color_in_one_place_while_that_changes_in_another()
    {
        void Scene(Painter painter, float green)
        {
            painter.DrawSprite(sprite, new Rect(-100, -80, 270, 270), new Color(1, green, 0));
            painter.DrawSprite(sprite, new Rect(30, -150, 270, 270), Red);
        }

        // The same sprite is drawn twice in a frame, larger than the screen, and only the first
        // one's tint changes. Colors kept for the sprite rather than for each place would mix the
        // two up. The repeated 0.3 also checks a frame without a change.
        foreach (var green in (float[])[0.9f, 0.6f, 0.3f, 0.3f])
        {
            DrawLive(painter => Scene(painter, green), isLost: true);
            Assert.True(LooksLike(painter => Scene(painter, green)));
        }
    }

    /// <summary>Its colours are worked in while the frame is drawn, but beforehand where it is masked.</summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(0.4f, 1, 1)]
    [InlineData(1.5f, 1, 1)]
    [InlineData(1, -1, 1)]
    [InlineData(1, 1, -1)]
    public void A_large_picture_has_the_same_colors_with_and_without_a_mask(float opacity, float across, float upwards)
    {
        void Scene(Painter painter)
        {
            painter.DrawRect(All, Blue);
            painter.PushClip(Area);
            // A factor of -1 mirrors about the middle of the screen: the picture from -30 to 240
            // then reaches from -40 to 230.
            painter.Place(Matrix4x4.CreateScale(across, upwards, 1, new(100, 100, 0)));
            painter.DrawSprite(sprite, new Rect(-30, -80, 270, 270), new Color(1, 0.5f, 1, opacity));
            painter.Place(Matrix4x4.Identity);
            painter.PopClip();
            // Drawn after clip and placement are undone, on top of the picture. It shows whether
            // the large picture leaves the painter's state and the order of drawing intact.
            painter.DrawRect(new Rect(90, 90, 10, 10), Red);
        }

        DrawLive(Scene);

        Assert.True(LooksLike(Masked(Scene)));
    }

    /// <summary>A packaged picture isn't kept in sizes much larger than the screen.</summary>
    [Theory]
    [InlineData(300, 1, 1)]
    [InlineData(300, -1, -1)]
    [InlineData(500, 1, 1)]
    [InlineData(1200, 1, 1)]
    public void A_large_picture_is_smoothed_the_same_with_and_without_a_mask(int ownSize, float across, float upwards)
    {
        var file = ((VectorTexture)sprite.Texture).Raster(ownSize, ownSize).ToPng();
        var packaged = new Sprite(PixelTexture.Packaged(() => file, "large"));
        void Scene(Painter painter)
        {
            painter.Place(Matrix4x4.CreateScale(across, upwards, 1, new(100, 100, 0)));
            // The picture is scaled by different factors in each direction: one of 300 pixels is
            // enlarged 1.4 times across and not at all upwards, one of 1200 shrinks to 0.35 and
            // 0.25. The left edge lies outside the screen, so the visible part starts within the
            // picture.
            painter.DrawSprite(packaged, new Rect(-131, -50, 421, 300), Color.White);
            painter.Place(Matrix4x4.Identity);
        }

        DrawUntilSettled(Scene);

        Assert.True(LooksLike(Masked(Scene)));
    }

    /// <summary>Only what lies wholly below opaque pixels isn't drawn.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(-1, -1)]
    public void All_that_shows_beside_and_through_a_large_picture_is_there(float across, float upwards)
    {
        const int side = 600;
        var (above, wide, expected) = (new PixelTexture(300, 300), new PixelTexture(side, side), new PixelTexture(side, side));
        // Red with a clear hole in columns 201 to 299 of rows 41 to 119, through which the ground
        // must show.
        above.SetPixels([.. Enumerable.Range(0, 300 * 300).Select(i => i % 300 > 200 && i / 300 is > 40 and < 120 ? Color.Clear : Red)]);
        var packaged = new Sprite(PixelTexture.Packaged(above.ToPng, "above"));
        void Scene(Painter painter, Color below)
        {
            painter.DrawRect(new Rect(0, 0, side, side), below);
            painter.PushClip(new Rect(0, 77, side, 409));
            painter.Place(Matrix4x4.CreateScale(across, upwards, 1, new(side / 2f, side / 2f, 0)));
            painter.DrawSprite(packaged, new Rect(-230, -290, 500, 550), Color.White);
            painter.Place(Matrix4x4.Identity);
            painter.PopClip();
        }

        // Settles over a white ground first. The one blue frame that follows then has the picture
        // ready, and any spot wrongly taken for covered would lack its blue.
        Assert.True(SpinWait.SpinUntil(() => !DrawWide(Color.White), TimeSpan.FromSeconds(30)));
        DrawWide(Blue);

        using var fresh = new Renderer();
        // Compares here rather than with LooksLike, which knows only the small screen.
        fresh.DrawStill(expected, Color.Black, Masked(painter => Scene(painter, Blue), side));
        Assert.True(expected.GetPixels().Zip(wide.GetPixels()).All(static pair => Vector4.Distance(pair.First, pair.Second) < 0.1f));

        bool DrawWide(Color below)
        {
            wide.Write(pixels => renderer.DrawLive(pixels, Color.Black, painter => Scene(painter, below), isLost: true));
            return renderer.IsOutdated;
        }
    }

    /// <summary>There it is millions of pixels high.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_tinted_picture_shows_the_right_part_also_right_before_the_eye(float across)
    {
        var halves = new PixelTexture(400, 400);
        // White in the first 200 columns of the first 200 rows, blue elsewhere. Under the Red tint
        // white turns red and blue turns black, so a wrong part is seen at once.
        halves.SetPixels([.. Enumerable.Range(0, 400 * 400).Select(i => i % 400 < 200 && i < 200 * 400 ? Color.White : Blue)]);
        var packaged = new Sprite(PixelTexture.Packaged(halves.ToPng, "halves"));

        DrawUntilSettled(painter =>
        {
            // Makes w equal to z, so a point lands at x / z + 100. With z = 5e-5 everything is
            // enlarged 20,000 times, and 400 pixels become 8 million.
            painter.View = new Matrix4x4(across, 0, 0, 0, 0, 1, 0, 0, Size / 2f, Size / 2f, 0, 1, 0, 0, 0, 0);
            painter.Place(Matrix4x4.CreateTranslation(0, 0, 5e-5f));
            // The middle of the screen shows the point 0, which is 190 into the picture in both
            // directions and so just inside the white part. Mirroring leaves that point where it
            // is.
            painter.DrawSprite(packaged, new Rect(-190, -190, 400, 400), Red);
        });

        Assert.Equal(Red, screen[100, 100]);
    }

    /// <summary>Their memory is used again by the next that come, or goes back to the system.</summary>
    [Fact]
    public void Large_pictures_that_come_and_go_never_show_the_pixels_of_others()
    {
        const int cell = 200;
        // A fixed seed, so that each run shows the same sequence of pictures.
        var random = new Random(5);
        var target = new PixelTexture(5 * cell, 5 * cell);
        var pictures = Enumerable.Range(0, 50).Select(number =>
        {
            var texture = new PixelTexture(1, 1);
            texture.Fill(new Color(number / 50f, 1 - (number / 50f), 1));
            return new Sprite(texture);
        }).ToList();
        var shown = new (Sprite Picture, Vector2 Size, float Light)[25];

        for (var frame = 0; frame < 40; frame++)
        {
            for (var place = 0; place < shown.Length; place++)
            {
                // After the first frame about half of the places change each time, to pictures of
                // 600 to 1000 pixels a side, so memory of many sizes is given up and wanted again.
                if (frame == 0 || random.Next(2) == 0)
                    shown[place] = (pictures[random.Next(50)], new Vector2(random.Next(3, 6), random.Next(3, 6)) * cell, random.Next(5) / 4f);
            }

            target.Write(pixels => renderer.DrawLive(pixels, Color.Black, DrawAll, isLost: true));

            Assert.All(Enumerable.Range(0, 25), place =>
            {
                var (picture, _, light) = shown[place];
                var color = ((PixelTexture)picture.Texture)[0, 0];
                // The middle of the place's cell: place 7 is in column 2 and row 1, so it is
                // looked at in (500, 300).
                var seen = target[(place % 5 * cell) + (cell / 2), (place / 5 * cell) + (cell / 2)];
                // At full light the colors of neighboring pictures are 0.028 apart, so even the
                // most similar other picture would be noticed.
                Assert.True(Vector4.Distance(new Color(color.R * light, color.G * light, color.B * light), seen) < 0.02f);
            });
        }

        void DrawAll(Painter painter)
        {
            for (var place = 0; place < shown.Length; place++)
            {
                var (corner, (picture, size, light)) = (new Vector2(place % 5, place / 5) * cell, shown[place]);
                painter.PushClip(new Rect(corner.X, corner.Y, cell, cell));
                painter.DrawSprite(picture, new Rect(corner.X, corner.Y, size.X, size.Y), new Color(light, light, light));
                painter.PopClip();
            }
        }
    }

    /// <summary>
    /// Wraps a scene in a mask that lets all of it through. The result should look the same but is
    /// drawn by way of the mask, which makes it a second opinion on the direct way. The side must
    /// cover the whole target.
    /// </summary>
    private static Action<Painter> Masked(Action<Painter> scene, int side = Size) => painter =>
    {
        painter.BeginMask();
        scene(painter);
        painter.ShapeMask();
        painter.DrawRect(new Rect(0, 0, side, side), Color.White);
        painter.EndMask();
    };

    /// <summary>Their memory isn't touched where they stay clear.</summary>
    [Fact]
    public void The_largest_pictures_are_clear_where_nothing_is_drawn()
    {
        var target = new PixelTexture(1500, 1500);
        void Draw(string path) => target.Write(pixels => renderer.DrawLive(pixels, Color.Black, painter => painter.DrawTiled(
            new Sprite(Texture.Decode(Encoding.UTF8.GetBytes($"""<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><path d="{path}" fill="#f00"/></svg>"""))!),
            new Rect(0, 0, 1500, 1500),
            375,
            Color.White)));

        Draw("M0 0H8V8H0z");
        Assert.Equal(Red, target[700, 700]);
        // A frame without the picture leaves it unused, so that DropUnused can give up its memory
        // before the next one needs as much.
        DrawLive(static _ => { });
        renderer.DropUnused();
        // Fills only one unit of the picture's lower left corner, 375 pixels wide. That holds the
        // first point checked below; the second must be clear and show the black ground, not red
        // from the picture before.
        Draw("M0 7H1V8H0z");

        Assert.Equal((Red, Color.Black), (target[100, 100], target[700, 700]));
    }

    /// <summary>
    /// Draws the first state in full and the second as a live frame after it. The screen must have
    /// changed, and must match a fresh drawing of the second state. That state is drawn twice, so a
    /// scene must give the same result when repeated.
    /// </summary>
    private bool ShowsChange(Action<Painter, bool> scene)
    {
        DrawLive(painter => scene(painter, false), isLost: true);
        var before = screen.GetPixels();
        DrawLive(painter => scene(painter, true));
        return !before.SequenceEqual(screen.GetPixels()) && LooksLike(painter => scene(painter, true));
    }

    private bool LooksLike(Action<Painter> scene)
    {
        using var fresh = new Renderer();
        var still = new PixelTexture(Size, Size);
        fresh.DrawStill(still, Color.Black, scene);
        // Allows each pixel a distance of less than 0.1 over its four channels together, for small
        // differences in smoothing: 0.08 in one channel passes, 0.08 in two is 0.113 and fails.
        return still.GetPixels().Zip(screen.GetPixels()).All(pair => Vector4.Distance(pair.First, pair.Second) < 0.1f);
    }

    /// <summary>
    /// With isLost the renderer may not count on what the screen still holds from the last frame.
    /// </summary>
    private void DrawLive(Action<Painter> draw, bool isLost = false) => screen.Write(pixels => renderer.DrawLive(pixels, Color.Black, draw, isLost));
}
