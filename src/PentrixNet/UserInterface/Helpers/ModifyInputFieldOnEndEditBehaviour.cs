namespace PentrixNet.Utils;

public static class ModifyInputFieldOnEndEditBehaviour
{
    /// <summary>From now on only the return key calls the field's handlers, no longer the loss of the focus.</summary>
    public static void ModifyBehaviour(InputField field)
    {
        Action<string>[] handlers = [.. field.EndEdit.Bound];
        field.EndEdit.ClearBound();
        foreach (Action<string> handler in handlers)
            field.EndEdit.Add(text =>
            {
                if (Input.KeyDown(Key.Return) || Input.KeyDown(Key.KeypadEnter)) handler(text);
            });
    }
}
