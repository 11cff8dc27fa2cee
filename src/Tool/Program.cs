/*
 * Builds one instance of each command, hands them all to a CommandLine with the program's
 * arguments, and returns what its Run gives as the exit code of the process.
 */
using Tool;
using Tool.Commands;

IToolCommand[] commands =
[
    new DecodeCommand(),
    new ProgramCommand(),
    new ProjectCommand(),
    new CatalogueCommand(),
    new CourseCommand(),
    new RunCommand(),
    new ScanCommand(),
    new HubCommand(),
    new FlashCommand(),
    new ImageCommand(),
    new BlocksCommand(),
    new ScreenCommand(),
    new DrawCommand(),
    new SheetCommand(),
    new ModelCommand(),
    new ModelsCommand(),
    new HubPicturesCommand(),
    new SceneryCommand(),
    new FilmsCommand(),
    new ComposeCommand(),
    new ListenCommand(),
];
return new CommandLine(commands).Run(args);
