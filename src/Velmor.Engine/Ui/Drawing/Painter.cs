namespace Velmor.Engine;

/// <summary>Walks through the canvases, lets every graphic draw itself and notes where it can be hit.</summary>
static class Painter
{
    /// <summary>What the objects above decide for a branch.</summary>
    struct Branch
    {
        public Canvas Canvas;
        /// <summary>Pixels per unit of the canvas.</summary>
        public float Scale;
        public float Alpha;
        public bool MayBeUsed;
        public Area? Clip;
    }

    public static void PaintAll()
    {
        foreach (Canvas canvas in Canvas.Shown)
        {
            canvas.Picture.Quads.Clear();
            canvas.Hits.Clear();
        }
        foreach (Canvas canvas in Canvas.Shown)
            if (canvas.Root == canvas) Paint(canvas.Object, new Branch { Canvas = canvas, Alpha = 1, MayBeUsed = true });
    }

    static void Paint(SceneObject target, Branch branch)
    {
        if (!Enter(target, ref branch, out float content)) return;
        List<Component> components = target.ComponentList;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Graphic { IsActive: true } graphic) Paint(graphic, branch);
        branch.Alpha *= content;
        List<Transform> children = target.Transform.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Object.ActiveSelf && children[i] is RectTransform) Paint(children[i].Object, branch);
    }

    /// <summary>Takes over what the object's components say about its branch; false if nothing of it is drawn.</summary>
    /// <param name="content">opacity of the children</param>
    static bool Enter(SceneObject target, ref Branch branch, out float content)
    {
        content = 1;
        float alpha = 1;
        bool mayBeUsed = true, standsAlone = false, hasControl = false;
        foreach (Component component in target.ComponentList)
        {
            if (component is Canvas canvas)
            {
                if (!canvas.Enabled) return false;
                // A branch with an order of its own may reach out of the rectangles around it.
                if (canvas != branch.Canvas) branch.Clip = null;
                branch.Canvas = canvas;
                canvas.Picture.InWorld = canvas.Mode == CanvasMode.World;
                branch.Scale = canvas.ScaleFactor;
            }
            else if (!component.Enabled) continue;
            else if (component is UiGroup group)
            {
                alpha *= group.Alpha;
                mayBeUsed &= group.Interactable;
                standsAlone |= group.IgnoresEnclosingGroups;
            }
            else if (component is ClipRect && !branch.Canvas.Picture.InWorld) branch.Clip = ClipOf(target, branch.Clip);
            else hasControl |= component is Selectable;
        }
        branch.Alpha = standsAlone ? alpha : alpha * branch.Alpha;
        branch.MayBeUsed = mayBeUsed && (standsAlone || branch.MayBeUsed);
        if (!hasControl) return true;
        // After the groups: one may have come to the control's own object later than the control.
        foreach (Component component in target.ComponentList)
            if (component is Selectable { Enabled: true } control) content *= control.ShowState(branch.MayBeUsed);
        return true;
    }

    static Area ClipOf(SceneObject target, Area? outer)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.Rect.GetWorldCorners(corners);
        Area own = Area.Between(
            Math.Min(corners[0].X, corners[2].X), Math.Min(corners[0].Y, corners[2].Y),
            Math.Max(corners[0].X, corners[2].X), Math.Max(corners[0].Y, corners[2].Y));
        return outer is { } area ? own.Cut(area) : own;
    }

    static void Paint(Graphic graphic, in Branch branch)
    {
        if (graphic.TakesPointerHits)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            graphic.Rect.GetWorldCorners(corners);
            branch.Canvas.Hits.Add(graphic, corners, branch.Clip);
        }
        QuadList quads = branch.Canvas.Picture.Quads;
        int first = quads.Count;
        Matrix4x4 toWorld = graphic.Transform.LocalToWorld;
        quads.Pixels = PixelsOf(toWorld, branch);
        try { graphic.Draw(quads); }
        catch (Exception e) { Log.Exception(e); }
        quads.Finish(first, toWorld, graphic.StateTint with { A = graphic.StateTint.A * branch.Alpha }, graphic.Look, branch.Clip);
    }

    static TextPixels PixelsOf(in Matrix4x4 toWorld, in Branch branch)
    {
        float scale = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        if (branch.Canvas.Picture.InWorld) return new(Coarse(scale * PixelsPerWorldUnit(toWorld.Translation)), false, default);
        float own = branch.Scale;
        if (MathF.Abs(toWorld.M11 - own) < 1e-4f * own && MathF.Abs(toWorld.M12) < 1e-5f)
            return new(own, true, new(toWorld.M41, toWorld.M42));
        // Letters of something that grows for a moment are not drawn anew for every frame.
        return new(own * Coarse(scale / own), false, default);
    }

    static float PixelsPerWorldUnit(Vector3 place)
    {
        if (Camera.Main is not { } camera) return 1;
        float distance = Math.Max(camera.Near, Vector3.Dot(place - camera.Transform.Position, camera.Transform.Forward));
        return camera.InPixels.Height / (2 * distance * MathF.Tan(camera.ViewAngle * MathF.PI / 360));
    }

    /// <summary>The nearest of a few steps.</summary>
    static float Coarse(float scale) => MathF.Pow(2, Math.Clamp(MathF.Round(MathF.Log2(Math.Max(scale, 1e-3f)) * 2) / 2, -4, 6));
}
