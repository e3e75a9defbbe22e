/*
 * Turns presses and drags into a cursor and an anchor, two indexes into text with the selection
 * between them, and draws the result. OnPointerDown sets both through IndexAt; OnDrag moves only
 * the cursor and lets FollowCursor slide the text after it. InputCursor, which ShowCursor lays
 * over the text, reads this state at each Draw. While an input method is composing, presses and
 * drags leave the cursor where it is.
 */
namespace Velmor.Engine;

/// <summary>The cursor, what is selected, and the pointer that sets both.</summary>
public partial class InputField
{
    const double DoublePress = 0.4;
    const float CursorRoom = 2;

    InputCursor? shownCursor;
    double lastPress = double.NegativeInfinity;

    void ShowCursor()
    {
        if (Shown.Alive() is not { } shown || shownCursor.Alive() != null) return;
        shownCursor = new SceneObject("Cursor", shown.Object).Fill().Add<InputCursor>();
        shownCursor.Field = this;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != 0 || !IsFocused || composing != "" || Shown.Alive() == null) return;
        bool again = Clock.RealTime - lastPress < DoublePress;
        // After a double press the time goes back to minus infinity, so a third quick press counts
        // as a first one.
        lastPress = again ? double.NegativeInfinity : Clock.RealTime;
        cursor = IndexAt(e.Position);
        // With Shift the anchor stays: anchor 2 and a press at 7 select the letters 2 to 6.
        if (!Input.Shift) anchor = cursor;
        if (again) SelectWord();
    }

    void SelectWord()
    {
        if (IsHidden) SelectAll();
        else
        {
            // Both ends walk outwards from the cursor: in "say hello" a cursor at 6 gives anchor 4
            // and cursor 9.
            anchor = cursor;
            while (anchor > 0 && char.IsLetterOrDigit(text[anchor - 1])) anchor--;
            while (cursor < text.Length && char.IsLetterOrDigit(text[cursor])) cursor++;
        }
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsFocused || composing != "" || Shown.Alive() == null) return;
        cursor = IndexAt(e.Position);
        FollowCursor();
    }

    /// <summary>
    /// Cut to the length of text, because SelectWord uses the result as an index into it.
    /// </summary>
    int IndexAt(Vector2 position) => Math.Min(Shown.IndexAt(Shown.Rect.ToLocal(position)), text.Length);

    /// <summary>Where the cursor is seen among the shown letters.</summary>
    int SeenCursor => composing == "" ? cursor : cursor + Input.Composing.Cursor;

    /// <summary>Where the next letters will stand, in pixels of the window: an input method offers its choice beside it.</summary>
    public Area WritingPlace
    {
        get
        {
            if (Shown.Alive() is not { } shown) return default;
            (Vector2 foot, float height) = shown.CursorAt(cursor);
            // Both points are made from the same foot.X, so one pixel is added below to give the
            // area a width.
            Vector3 low = shown.Rect.TransformPoint(new(foot, 0)), high = shown.Rect.TransformPoint(new(foot.X, foot.Y + height, 0));
            return Area.Between(low.X, low.Y, high.X + 1, high.Y);
        }
    }

    /// <summary>Moves the text so that the cursor stays inside the field.</summary>
    void FollowCursor()
    {
        if (Shown.Alive() is not { } shown || shown.Rect.Parent is not RectTransform view) return;
        (Vector2 foot, float height) = shown.CursorAt(SeenCursor);
        Vector2 place = shown.Rect.AnchoredPosition;
        Vector3 own = shown.Rect.LocalPosition;
        Area room = view.Area;
        float x = own.X + foot.X, y = own.Y + foot.Y;
        if (!MultiLine)
        {
            float end = own.X + shown.CursorAt(text.Length + composing.Length).Foot.X;
            // A text that has become shorter moves back into the field.
            if (place.X < 0 && end < room.Right - CursorRoom) place.X = Math.Min(0, place.X + room.Right - CursorRoom - end);
            x += place.X - shown.Rect.AnchoredPosition.X;
            // With the right edge at 100 the limit is 98, so a cursor at 105 moves the text 7 to
            // the left.
            if (x > room.Right - CursorRoom) place.X -= x - (room.Right - CursorRoom);
            else if (x < room.X) place.X += room.X - x;
        }
        else if (y < room.Y) place.Y += room.Y - y;
        else if (y + height > room.Top) place.Y = Math.Max(0, place.Y - (y + height - room.Top));
        shown.Rect.AnchoredPosition = place;
    }

    void ShowBeginning()
    {
        if (!MultiLine && Shown.Alive() is { } shown) shown.Rect.AnchoredPosition = shown.Rect.AnchoredPosition with { X = 0 };
    }

    /// <summary>Draws in the rectangle of the text, over it.</summary>
    sealed class InputCursor : Graphic
    {
        const float Width = 1.2f;
        static readonly Color selected = Color.Hex("#E2AD5C70");

        /// <summary>
        /// Set by ShowCursor right after Add; Draw relies on it.
        /// </summary>
        public InputField Field = null!;

        /// <summary>
        /// It lies over the text and would otherwise take presses meant for the field.
        /// </summary>
        public InputCursor() => TakesPointerHits = false;

        public override void Draw(QuadList quads)
        {
            if (!Field.IsFocused) return;
            Label shown = Field.Shown;
            if (Field.composing != "") Mark(quads, Field.cursor, Field.cursor + Field.composing.Length, shown.Color, Width);
            else if (Field.cursor != Field.anchor) Mark(quads, Field.SelectionStart, Field.SelectionEnd, selected);
            // The bar is seen for the first 0.6 of each second; a read-only field has none but
            // still shows its selection.
            if (Field.ReadOnly || Clock.RealTime % 1 > 0.6) return;
            (Vector2 foot, float height) = shown.CursorAt(Field.SeenCursor);
            quads.Add(new(foot.X - Width / 2, foot.Y, Width, height), shown.Color);
        }

        /// <param name="thickness">of a line under the letters; without it they are covered</param>
        void Mark(QuadList quads, int start, int end, Color color, float? thickness = null)
        {
            Label shown = Field.Shown;
            (Vector2 from, float height) = shown.CursorAt(start);
            (Vector2 to, _) = shown.CursorAt(end);
            Area room = shown.Rect.Area;
            // Marks line by line to the right edge until it reaches the line of the end. From Y 40
            // to Y 10 with a height of 15 it draws at 40 and 25, and the last piece follows at 10.
            // The 0.1 keeps a rounding difference from adding a line.
            while (from.Y > to.Y + 0.1f)
            {
                quads.Add(Area.Between(from.X, from.Y, room.Right, from.Y + (thickness ?? height)), color);
                from = new(room.X, from.Y - height);
            }
            quads.Add(Area.Between(from.X, from.Y, to.X, from.Y + (thickness ?? height)), color);
        }
    }
}
