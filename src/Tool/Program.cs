using Tool;
using Tool.Commands;

return new CommandLine(
    new DecodeCommand(), new ProgramCommand(), new ProjectCommand(), new RunCommand(), new ScanCommand(), new HubCommand(), new FlashCommand(), new ImageCommand(), new BlocksCommand(), new DrawCommand(), new SheetCommand()).Run(args);
